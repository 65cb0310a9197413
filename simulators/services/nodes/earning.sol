// SPDX-License-Identifier: MIT
pragma solidity ^0.8.0;

interface Coin {
    function balanceOf(address owner) external view returns (uint256);
    function transfer(address to, uint256 value) external returns (bool);
    function transferFrom(address from, address to, uint256 value) external returns (bool);
    function mint(address to, uint256 value) external;
}

/// All people of a run share one chain, and time can pass for each of them alone.
contract Ageing {
    mapping(address => uint256) public aged;

    function timeOf(address owner) public view returns (uint256) {
        return block.timestamp + aged[owner];
    }

    /// What an amount brings in some days, at a yield in hundredths of a percent.
    function yieldOf(uint256 amount, uint256 count, uint256 rate) internal pure returns (uint256) {
        return amount * rate * count / 3650000;
    }
}

/// Takes Ether, and gives it back some days after somebody has asked for it.
contract EtherPool is Ageing {
    struct Exit {
        address owner;
        uint256 amount;
        uint256 free;
    }

    uint256 constant WAIT = 5 days;
    uint256 constant RATE = 310;

    /// With what it has earned.
    mapping(address => uint256) public staked;
    mapping(address => uint256) public earned;
    Exit[] exits;

    function stake() external payable {
        require(msg.value > 0, "nothing to stake");
        staked[msg.sender] += msg.value;
    }

    function requestExit(uint256 amount) external {
        require(amount > 0 && amount <= staked[msg.sender], "more than staked");
        staked[msg.sender] -= amount;
        if (staked[msg.sender] == 0) earned[msg.sender] = 0;
        exits.push(Exit(msg.sender, amount, timeOf(msg.sender) + WAIT));
    }

    function multiClaim(address[] calldata queues, uint256[][] calldata tickets, uint32[][] calldata casks) external {
        require(queues.length == tickets.length && queues.length == casks.length, "other lengths");
        uint256 total;
        for (uint256 i; i < queues.length; i++) {
            require(queues[i] == address(this), "another queue");
            for (uint256 j; j < tickets[i].length; j++) {
                Exit storage exit = exits[tickets[i][j]];
                require(exit.owner == msg.sender && exit.amount > 0, "another ticket");
                require(exit.free <= timeOf(msg.sender), "too early");
                total += exit.amount;
                exit.amount = 0;
            }
        }
        require(total > 0, "nothing to claim");
        (bool taken, ) = msg.sender.call{value: total}("");
        require(taken, "not taken");
    }

    /// What somebody waits for, and for how many seconds more. An amount of 0 has been claimed.
    function exitsOf(address owner) external view returns (uint256[] memory amounts, uint256[] memory waits) {
        amounts = new uint256[](exits.length);
        waits = new uint256[](exits.length);
        for (uint256 i; i < exits.length; i++) {
            if (exits[i].owner != owner) continue;
            amounts[i] = exits[i].amount;
            if (exits[i].free > timeOf(owner)) waits[i] = exits[i].free - timeOf(owner);
        }
    }

    function passDays(address owner, uint256 count) external {
        aged[owner] += count * 1 days;
        uint256 reward = yieldOf(staked[owner], count, RATE);
        staked[owner] += reward;
        earned[owner] += reward;
    }
}

/// Lends a token to others (ERC-4626). A share is worth 1.02 tokens.
contract LendingVault is Ageing {
    uint256 constant RATE = 420;

    Coin public asset;
    mapping(address => uint256) public balanceOf;
    mapping(address => uint256) public earned;

    function open(Coin asset_) external {
        asset = asset_;
    }

    function convertToAssets(uint256 shares) public pure returns (uint256) {
        return shares * 102 / 100;
    }

    function deposit(uint256 assets, address receiver) external returns (uint256 shares) {
        shares = assets * 100 / 102;
        require(asset.transferFrom(msg.sender, address(this), assets), "token refused");
        balanceOf[receiver] += shares;
    }

    function withdraw(uint256 assets, address receiver, address owner) external returns (uint256 shares) {
        shares = (assets * 100 + 101) / 102;
        burn(shares, owner);
        require(asset.transfer(receiver, assets), "token refused");
    }

    function redeem(uint256 shares, address receiver, address owner) external returns (uint256 assets) {
        assets = convertToAssets(shares);
        burn(shares, owner);
        require(asset.transfer(receiver, assets), "token refused");
    }

    function burn(uint256 shares, address owner) private {
        require(msg.sender == owner, "another owner");
        balanceOf[owner] -= shares;
        if (balanceOf[owner] == 0) earned[owner] = 0;
    }

    function passDays(address owner, uint256 count) external {
        uint256 shares = yieldOf(balanceOf[owner], count, RATE);
        balanceOf[owner] += shares;
        earned[owner] += convertToAssets(shares);
        asset.mint(address(this), convertToAssets(shares) + 1);
    }
}

/// Takes orders for the shares of a vault, and has them filled later. A share is worth 1.05 tokens.
contract Provisioner is Ageing {
    struct Request {
        uint8 requestType;
        address user;
        address receiver;
        uint256 units;
        uint256 tokens;
        uint256 solverTip;
        uint256 deadline;
        uint256 maxPriceAge;
    }

    uint256 constant RATE = 640;

    Coin public shares;
    mapping(address => uint256) public earned;
    mapping(bytes32 => uint256) public open;

    function serve(Coin shares_) external {
        shares = shares_;
    }

    /// Units have 18 decimals, the token 6.
    function toTokens(uint256 units) public pure returns (uint256) {
        return units * 105 / 1e14;
    }

    /// The contract that sets the price. Here it's the same one.
    function PRICE_FEE_CALCULATOR() external view returns (address) {
        return address(this);
    }

    function convertUnitsToToken(address vault, address, uint256 units) external view returns (uint256) {
        require(vault == address(shares), "another vault");
        return toTokens(units);
    }

    function toUnits(uint256 tokens) public pure returns (uint256) {
        return tokens * 1e14 / 105;
    }

    function requestDeposit(
        Coin token, uint256 tokensIn, uint256 minUnitsOut, uint256 solverTip,
        uint256 deadline, uint256 maxPriceAge, bool isFixedPrice
    ) external {
        place(token, Request(
            isFixedPrice ? 2 : 0, msg.sender, msg.sender, minUnitsOut, tokensIn, solverTip, deadline, maxPriceAge
        ));
        require(token.transferFrom(msg.sender, address(this), tokensIn), "token refused");
    }

    function requestRedeem(
        Coin token, uint256 unitsIn, uint256 minTokensOut, uint256 solverTip,
        uint256 deadline, uint256 maxPriceAge, bool isFixedPrice
    ) external {
        place(token, Request(
            isFixedPrice ? 3 : 1, msg.sender, msg.sender, unitsIn, minTokensOut, solverTip, deadline, maxPriceAge
        ));
        require(shares.transferFrom(msg.sender, address(this), unitsIn), "shares refused");
    }

    function place(Coin token, Request memory request) private {
        require(request.units > 0 && request.tokens > 0, "nothing ordered");
        require(request.deadline > timeOf(request.user), "deadline in the past");
        open[hashOf(token, request)] += 1;
    }

    function hashOf(Coin token, Request memory request) public pure returns (bytes32) {
        return keccak256(abi.encode(token, request));
    }

    function take(Coin token, Request calldata request) private {
        bytes32 key = hashOf(token, request);
        require(open[key] > 0, "no such request");
        open[key] -= 1;
    }

    function refundRequest(Coin token, Request calldata request) external {
        require(timeOf(request.user) >= request.deadline, "deadline in the future");
        take(token, request);
        if (request.requestType % 2 == 0) require(token.transfer(request.user, request.tokens), "token refused");
        else require(shares.transfer(request.user, request.units), "shares refused");
    }

    /// What the vault's keepers do with an order, at the price of the day.
    function solve(Coin token, Request calldata request) external {
        require(timeOf(request.user) < request.deadline, "deadline in the past");
        take(token, request);
        if (request.requestType % 2 == 0) {
            uint256 units = toUnits(request.tokens);
            require(units >= request.units, "too few units");
            shares.mint(request.receiver, units);
        } else {
            uint256 tokens = toTokens(request.units);
            require(tokens >= request.tokens, "too few tokens");
            token.mint(request.receiver, tokens);
            if (shares.balanceOf(request.user) == 0) earned[request.user] = 0;
        }
    }

    function passDays(address owner, uint256 count) external {
        aged[owner] += count * 1 days;
        uint256 units = yieldOf(shares.balanceOf(owner), count, RATE);
        earned[owner] += toTokens(units);
        shares.mint(owner, units);
    }
}
