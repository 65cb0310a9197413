// SPDX-License-Identifier: MIT
pragma solidity ^0.8.0;

interface Token {
    function mint(address to, uint256 value) external;
    function balanceOf(address owner) external view returns (uint256);
    function transfer(address to, uint256 value) external returns (bool);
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

    /// What the caller has lent.
    mapping(Token => mapping(address => uint256)) public lent;

    function lend(Token token, uint256 value) external {
        lent[token][msg.sender] += value;
        require(token.transferFrom(msg.sender, address(this), value), "token refused");
    }

    /// Pays out to anybody whom the lender names. As in some pools, no event names the lender.
    function withdraw(Token token, uint256 value, address to) external {
        lent[token][msg.sender] -= value;
        require(token.transfer(to, value), "token refused");
    }

    struct Event {
        address by;
        bytes32[] topics;
        bytes data;
    }

    /// Has contracts of this kind tell these events, as odd tokens do.
    function tell(Event[] calldata events) external payable {
        for (uint256 index; index < events.length; index++) Stranger(events[index].by).say(events[index]);
    }

    function say(Event calldata told) external {
        (bytes32[] memory topics, bytes memory data) = (told.topics, told.data);
        assembly {
            let from := add(data, 32)
            let length := mload(data)
            let first := mload(add(topics, 32))
            let second := mload(add(topics, 64))
            let third := mload(add(topics, 96))
            switch mload(topics)
            case 1 { log1(from, length, first) }
            case 2 { log2(from, length, first, second) }
            case 3 { log3(from, length, first, second, third) }
            default { log4(from, length, first, second, third, mload(add(topics, 128))) }
        }
    }
}
