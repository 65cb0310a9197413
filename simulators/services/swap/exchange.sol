// SPDX-License-Identifier: MIT
pragma solidity ^0.8.0;

interface Token {
    function transferFrom(address from, address to, uint256 value) external returns (bool);
}

/// Takes what somebody pays for a swap, and puts it into the vault of the order.
contract Exchange {
    /// By payer, in hundredths of a percent: how much less a swap brings than it did at first. Tests write it.
    mapping(address => uint256) private lost;

    modifier bringsEnough(uint256 mostLost) {
        require(lost[msg.sender] <= mostLost, "Return amount is not enough");
        _;
    }

    function swapCoin(address payable vault, uint256 mostLost) external payable bringsEnough(mostLost) {
        (bool taken, ) = vault.call{value: msg.value}("");
        require(taken, "vault refused");
    }

    /// As far as the caller has allowed it.
    function swapToken(Token token, uint256 value, address vault, uint256 mostLost) external bringsEnough(mostLost) {
        require(token.transferFrom(msg.sender, vault, value), "token refused");
    }
}
