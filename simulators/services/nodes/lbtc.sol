// SPDX-License-Identifier: MIT
pragma solidity ^0.8.0;

import "token.sol";

/// The receipt for Bitcoin that somebody keeps elsewhere. It is minted against a notaries' note, and burnt to get the Bitcoin back.
contract StakedBitcoin is Token {
    mapping(bytes32 => bool) public isMinted;

    event UnstakeRequest(address indexed fromAddress, bytes scriptPubKey, uint256 amount);

    /// The notaries of this world sign by hashing.
    function mint(bytes calldata payload, bytes calldata proof) external {
        (address to, uint256 value, bytes32 deposit) = abi.decode(payload, (address, uint256, bytes32));
        require(keccak256(proof) == keccak256(abi.encodePacked(keccak256(payload))), "invalid proof");
        require(!isMinted[deposit], "payload already used");
        isMinted[deposit] = true;
        totalSupply += value;
        balanceOf[to] += value;
        emit Transfer(address(0), to, value);
    }

    function redeem(bytes calldata scriptPubKey, uint256 value) external {
        require(scriptPubKey.length > 20, "script pubkey unsupported");
        balanceOf[msg.sender] -= value;
        totalSupply -= value;
        emit Transfer(msg.sender, address(0), value);
        emit UnstakeRequest(msg.sender, scriptPubKey, value);
    }
}
