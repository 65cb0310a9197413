// SPDX-License-Identifier: MIT
pragma solidity ^0.8.0;

interface Token {
    function mint(address to, uint256 value) external;
    function balanceOf(address owner) external view returns (uint256);
    function transferFrom(address from, address to, uint256 value) external returns (bool);
}

/// A contract that nobody knows. One of its calls is a fair trade, another one a theft, and the data of both looks alike.
contract Stranger {
    /// Gives 3000 millionths of a token for each millionth of an Ether.
    function trade(Token token) external payable {
        token.mint(msg.sender, (msg.value * 3000) / 1e12);
    }

    /// Takes all that the caller has, as far as an older allowance goes.
    function claim(Token token) external payable {
        token.transferFrom(msg.sender, address(this), token.balanceOf(msg.sender));
    }
}
