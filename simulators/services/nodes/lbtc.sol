// SPDX-License-Identifier: MIT
pragma solidity ^0.8.0;

import "token.sol";

address constant LBTC = 0x8236a87084f8B84306f72007F36F2618A5634494;
AssetRouter constant ROUTER = AssetRouter(0x0000000000000000000000000000000000B7C001);
Bascule constant BASCULE = Bascule(0x0000000000000000000000000000000000b7c002);

/// The receipt for Bitcoin that somebody keeps elsewhere. It is minted against a notaries' note, and burnt to get the Bitcoin back.
contract StakedBitcoin is Token {
    event UnstakeRequest(address indexed fromAddress, bytes scriptPubKey, uint256 amount);

    function getAssetRouter() external pure returns (AssetRouter) {
        return ROUTER;
    }

    /// What owners sign for this contract counts under this name only. The token had another one before.
    function eip712Domain()
        external
        view
        returns (bytes1, string memory, string memory, uint256, address, bytes32, uint256[] memory)
    {
        return (hex"0f", "Lombard BTC", "1", block.chainid, address(this), 0, new uint256[](0));
    }

    /// The payload is a call of a mailbox, and its body a call of the router. The notaries of this world sign by hashing.
    function mint(bytes calldata payload, bytes calldata proof) external {
        require(keccak256(proof) == keccak256(abi.encodePacked(keccak256(payload))), "invalid proof");
        require(bytes4(payload) == 0xe288fb4a, "unexpected message");
        (, uint256 nonce, , , , bytes memory body) =
            abi.decode(payload[4:], (bytes32, uint256, bytes32, bytes32, bytes32, bytes));
        (bytes32 token, bytes32 to, uint256 value) = this.readBody(body);
        require(address(uint160(uint256(token))) == address(this), "another token");
        BASCULE.withdraw(keccak256(abi.encode(nonce, uint256(1), to, token, value)));
        address receiver = address(uint160(uint256(to)));
        totalSupply += value;
        balanceOf[receiver] += value;
        emit Transfer(address(0), receiver, value);
    }

    function readBody(bytes calldata body) external pure returns (bytes32 token, bytes32 to, uint256 value) {
        require(bytes4(body) == 0x155b6b13, "unexpected body");
        return abi.decode(body[4:], (bytes32, bytes32, uint256));
    }

    function redeemForBtc(bytes calldata scriptPubKey, uint256 value) external {
        require(scriptPubKey.length > 20, "script pubkey unsupported");
        (uint256 fee, uint256 least, bool isOpen) = ROUTER.tokenConfig(address(this));
        require(isOpen, "redeem disabled");
        fee += ROUTER.toNativeCommission(address(this));
        require(value >= fee + least, "amount below minimum");
        balanceOf[msg.sender] -= value;
        totalSupply -= value;
        emit Transfer(msg.sender, address(0), value);
        emit UnstakeRequest(msg.sender, scriptPubKey, value - fee);
    }
}

/// Knows the fees. All amounts are in satoshi, and 0 for another token.
contract AssetRouter {
    bool public isClosed;

    /// Whether LBTC can be turned back at present.
    function close(bool isClosed_) external {
        isClosed = isClosed_;
    }

    function bascule() external pure returns (Bascule) {
        return BASCULE;
    }

    function maxMintCommission(address token) external pure returns (uint256) {
        return token == LBTC ? 1200 : 0;
    }

    function toNativeCommission(address token) external pure returns (uint256) {
        return token == LBTC ? 9000 : 0;
    }

    function tokenConfig(address token) external view returns (uint256 fee, uint256 least, bool isOpen) {
        return token == LBTC ? (1000, 10000, !isClosed) : (0, 0, false);
    }
}

/// A second opinion: only deposits that were reported here can be minted, and each one once.
contract Bascule {
    enum State {
        Unreported,
        Reported,
        Withdrawn
    }
    struct Mint {
        uint256 amount;
        address token;
        address recipient;
        uint256 time;
    }
    mapping(bytes32 => State) private states;

    function mintHistory(bytes32 deposit) external view returns (Mint memory mint, State state) {
        state = states[deposit];
    }

    function report(bytes32 deposit) external {
        if (states[deposit] == State.Unreported) states[deposit] = State.Reported;
    }

    function withdraw(bytes32 deposit) external {
        require(msg.sender == LBTC, "only the token");
        require(states[deposit] != State.Unreported, "deposit not reported");
        require(states[deposit] != State.Withdrawn, "payload already used");
        states[deposit] = State.Withdrawn;
    }
}
