// SPDX-License-Identifier: MIT
pragma solidity ^0.8.0;

interface Token {
    function transferFrom(address from, address to, uint256 value) external returns (bool);
}

/// Takes what somebody pays for a swap, and puts it into the vault of the order.
contract Exchange {
    function swapCoin(address payable vault) external payable {
        (bool taken, ) = vault.call{value: msg.value}("");
        require(taken, "vault refused");
    }

    /// As far as the caller has allowed it.
    function swapToken(Token token, uint256 value, address vault) external {
        require(token.transferFrom(msg.sender, vault, value), "token refused");
    }
}
