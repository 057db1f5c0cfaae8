// SPDX-License-Identifier: UNLICENSED
pragma solidity ^0.8.20;

/// A token of the local chain: anybody may mint. Its values lie in storage, so that its code also works when it is
/// copied to the address that a token has on the public test network.
contract Token {
    string public name;
    string public symbol;
    uint8 public decimals;
    uint256 public totalSupply;
    mapping(address => uint256) public balanceOf;
    mapping(address => mapping(address => uint256)) public allowance;

    event Transfer(address indexed from, address indexed to, uint256 value);
    event Approval(address indexed owner, address indexed spender, uint256 value);

    function describe(string calldata name_, string calldata symbol_, uint8 decimals_) external {
        require(bytes(symbol).length == 0, "already described");
        name = name_;
        symbol = symbol_;
        decimals = decimals_;
    }

    function mint(address to, uint256 value) external {
        totalSupply += value;
        balanceOf[to] += value;
        emit Transfer(address(0), to, value);
    }

    function transfer(address to, uint256 value) external returns (bool) {
        move(msg.sender, to, value);
        return true;
    }

    function approve(address spender, uint256 value) external returns (bool) {
        allowance[msg.sender][spender] = value;
        emit Approval(msg.sender, spender, value);
        return true;
    }

    function transferFrom(address from, address to, uint256 value) external returns (bool) {
        require(allowance[from][msg.sender] >= value, "ERC20: insufficient allowance");
        allowance[from][msg.sender] -= value;
        move(from, to, value);
        return true;
    }

    function move(address from, address to, uint256 value) private {
        require(balanceOf[from] >= value, "ERC20: transfer amount exceeds balance");
        balanceOf[from] -= value;
        balanceOf[to] += value;
        emit Transfer(from, to, value);
    }
}

interface Receiver {
    function onERC721Received(address operator, address from, uint256 id, bytes calldata data) external returns (bytes4);
}

/// A collection of pictures that lists its pieces (ERC-721 with metadata and enumeration): anybody may mint.
contract Collection {
    string public constant name = "Local Pictures";
    string public constant symbol = "PIC";
    string private base;
    uint256[] public tokenByIndex;
    mapping(uint256 => address) private owners;
    mapping(address => uint256[]) public tokenOfOwnerByIndex;
    mapping(uint256 => address) public getApproved;
    mapping(address => mapping(address => bool)) public isApprovedForAll;

    event Transfer(address indexed from, address indexed to, uint256 indexed id);
    event Approval(address indexed owner, address indexed approved, uint256 indexed id);
    event ApprovalForAll(address indexed owner, address indexed operator, bool approved);

    constructor(string memory base_) {
        base = base_;
    }

    function supportsInterface(bytes4 id) external pure returns (bool) {
        // ERC-165, ERC-721, its metadata, its enumeration
        return id == 0x01ffc9a7 || id == 0x80ac58cd || id == 0x5b5e139f || id == 0x780e9d63;
    }

    function totalSupply() external view returns (uint256) {
        return tokenByIndex.length;
    }

    function balanceOf(address owner) external view returns (uint256) {
        return tokenOfOwnerByIndex[owner].length;
    }

    function ownerOf(uint256 id) public view returns (address owner) {
        owner = owners[id];
        require(owner != address(0), "ERC721: invalid token ID");
    }

    function tokenURI(uint256 id) external view returns (string memory) {
        ownerOf(id);
        return string.concat(base, digits(id), ".json");
    }

    /// The next piece, by number.
    function mint(address to) external {
        mint(to, tokenByIndex.length + 1);
    }

    function mint(address to, uint256 id) public {
        require(owners[id] == address(0), "ERC721: token already minted");
        tokenByIndex.push(id);
        give(address(0), to, id);
    }

    function approve(address to, uint256 id) external {
        address owner = ownerOf(id);
        require(msg.sender == owner || isApprovedForAll[owner][msg.sender], "ERC721: not token owner or approved");
        getApproved[id] = to;
        emit Approval(owner, to, id);
    }

    function setApprovalForAll(address operator, bool approved) external {
        isApprovedForAll[msg.sender][operator] = approved;
        emit ApprovalForAll(msg.sender, operator, approved);
    }

    function transferFrom(address from, address to, uint256 id) public {
        require(ownerOf(id) == from, "ERC721: transfer from incorrect owner");
        require(to != address(0), "ERC721: transfer to the zero address");
        bool mayMove = msg.sender == from || getApproved[id] == msg.sender || isApprovedForAll[from][msg.sender];
        require(mayMove, "ERC721: caller is not token owner or approved");
        delete getApproved[id];
        uint256[] storage pieces = tokenOfOwnerByIndex[from];
        uint256 place = 0;
        while (pieces[place] != id) place++;
        pieces[place] = pieces[pieces.length - 1];
        pieces.pop();
        give(from, to, id);
    }

    function safeTransferFrom(address from, address to, uint256 id) external {
        safeTransferFrom(from, to, id, "");
    }

    function safeTransferFrom(address from, address to, uint256 id, bytes memory data) public {
        transferFrom(from, to, id);
        if (to.code.length == 0) return;
        bytes4 answer = Receiver(to).onERC721Received(msg.sender, from, id, data);
        require(answer == Receiver.onERC721Received.selector, "ERC721: transfer to non ERC721Receiver implementer");
    }

    function give(address from, address to, uint256 id) private {
        owners[id] = to;
        tokenOfOwnerByIndex[to].push(id);
        emit Transfer(from, to, id);
    }

    function digits(uint256 value) private pure returns (string memory) {
        if (value < 10) return string(abi.encodePacked(uint8(48 + value)));
        return string.concat(digits(value / 10), digits(value % 10));
    }
}

/// Keeps what is carried to the Halvern network, and gives it back to those who bring it home.
contract Bridge {
    address private immutable courier;

    event Deposit(address indexed from, address indexed token, uint256 value);

    constructor(address courier_) {
        courier = courier_;
    }

    function depositETH() external payable {
        emit Deposit(msg.sender, address(0), msg.value);
    }

    function depositERC20(Token token, uint256 value) external {
        require(token.transferFrom(msg.sender, address(this), value), "transfer failed");
        emit Deposit(msg.sender, address(token), value);
    }

    /// The zero address stands for ether, as it does in `Deposit`.
    function release(Token token, address to, uint256 value) external {
        require(msg.sender == courier, "only the courier releases");
        if (address(token) != address(0)) {
            require(token.transfer(to, value), "transfer failed");
            return;
        }
        (bool success, ) = to.call{value: value}("");
        require(success, "transfer failed");
    }
}

/// Takes bids for two lots, of which the second one has been sold.
contract Auction {
    mapping(uint256 => uint256) public highest;

    error TooLate(uint256 lot);

    function bid(uint256 lot) external payable {
        if (lot == 2) revert TooLate(lot);
        highest[lot] = msg.value;
    }
}

/// Many reads in one call, at the address and with the interface that chain clients expect on every network.
contract Multicall3 {
    struct Call3 {
        address target;
        bool allowFailure;
        bytes callData;
    }
    struct Result {
        bool success;
        bytes returnData;
    }

    function aggregate3(Call3[] calldata calls) external payable returns (Result[] memory results) {
        results = new Result[](calls.length);
        for (uint256 i = 0; i < calls.length; i++) {
            (bool success, bytes memory returnData) = calls[i].target.call(calls[i].callData);
            require(success || calls[i].allowFailure, "Multicall3: call failed");
            results[i] = Result(success, returnData);
        }
    }

    function getEthBalance(address account) external view returns (uint256) {
        return account.balance;
    }
}
