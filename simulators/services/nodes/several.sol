// SPDX-License-Identifier: MIT
pragma solidity ^0.8.0;

/// Several calls of one contract in one transaction, as exchanges pay and collections are minted.
contract Several {
    function run(address to, bytes[] calldata calls) external {
        for (uint256 index = 0; index < calls.length; index++) {
            (bool succeeded, ) = to.call(calls[index]);
            require(succeeded);
        }
    }
}
