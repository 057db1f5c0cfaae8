/**
 * Builds the ABI of a liquid staking token from short texts, so that nearly every entry fits on
 * one line. Helpers for events, reading methods and state-changing methods split a text such as
 * "address indexed owner, uint256 value" into parameter records and add the fields of the Ethereum
 * JSON format. The list is put together once, when the module loads. Function selectors and event
 * topics are hashed from the name and the parameter types in their order, so a slip in one of
 * these texts addresses something else in the contract.
 */
interface Parameter {
  internalType: string;
  name: string;
  type: string;
  indexed?: boolean;
  components?: Parameter[];
}

/**
 * Outputs and stateMutability go with functions, anonymous with events. The type doesn't enforce
 * this; the helpers event and method fill in the right ones.
 */
interface AbiEntry {
  type: 'event' | 'function';
  name: string;
  inputs: Parameter[];
  outputs?: Parameter[];
  stateMutability?: 'view' | 'nonpayable';
  anonymous?: false;
}

/** Of "address indexed owner, uint256": the name may be missing. */
function readParameters(text: string, isEvent = false): Parameter[] {
  // Splitting an empty text gives one empty piece, which would turn into a parameter without a
  // type. A method without arguments needs an empty list.
  if (!text) return [];
  // The pieces are parted by a comma and one space. Without the space two parameters would be read
  // as one.
  return text.split(', ').map((each) => {
    // "address indexed owner" gives the type address and the words indexed and owner; "uint256"
    // gives a type and no words, so its name becomes empty.
    const [type = '', ...words] = each.split(' ');
    const indexed = words[0] === 'indexed';
    // Repeating the type as internalType suits plain types; a struct has its own internalType and
    // is written out below. An event parameter carries indexed even when it is false, while for
    // functions the spread of false adds no field.
    return {
      internalType: type,
      name: words.at(indexed ? 1 : 0) ?? '',
      type,
      ...(isEvent && { indexed }),
    };
  });
}

/**
 * For an event that is not anonymous, the first topic of its log is the hash of its signature, by
 * which readers tell events apart.
 */
const event = (name: string, inputs: string): AbiEntry => ({
  type: 'event',
  name,
  inputs: readParameters(inputs, true),
  anonymous: false,
});

/**
 * Takes the mutability first and gives back a maker of entries, so that the list below need not
 * repeat it. Inputs and outputs may be left out, as in action('pause').
 */
const method =
  (stateMutability: 'view' | 'nonpayable') =>
  (name: string, inputs = '', outputs = ''): AbiEntry => ({
    type: 'function',
    name,
    inputs: readParameters(inputs),
    outputs: readParameters(outputs),
    stateMutability,
  });
/**
 * Entries made with this can be read by a plain call, without a transaction or a fee.
 */
const view = method('view');
/**
 * These change the contract's state, so their effect needs a transaction. Outputs named here, such
 * as the bool of approve, are return values of the call and not part of the receipt.
 */
const action = method('nonpayable');

/**
 * The flat texts can't express a struct, so this parameter is built by hand, with its fields as
 * components. In the list it replaces the empty inputs of setRelaySpec, which is why inputs comes
 * after the spread there. The order of the fields is part of the selector:
 * (uint16,uint128,uint256).
 */
const relaySpec: Parameter = {
  internalType: 'struct RelaySpec',
  name: '_relaySpec',
  type: 'tuple',
  components: readParameters('uint16 maxValidatorsPerLedger, uint128 minNominatorBalance, uint256 maxUnlockingChunks'),
};

/**
 * A token whose holders own shares of a pool of staked coins: deposits, redemptions, and the ledgers that stake the pool.
 * Sorted by name, events first.
 */
export const ST_LIQUID_TOKEN_ABI: readonly AbiEntry[] = [
  event('Approval', 'address indexed owner, address indexed spender, uint256 value'),
  event('Claimed', 'address indexed receiver, uint256 amount'),
  event('Deposited', 'address indexed sender, uint256 amount, uint256 shares'),
  event('FeeSet', 'uint16 fee, uint16 feeOperators, uint16 feeTreasury, uint16 feeDevelopers'),
  event('LedgerAdd', 'address ledger, bytes32 stashAccount, bytes32 controllerAccount'),
  event('LedgerDisable', 'address ledger'),
  event('LedgerPaused', 'address ledger'),
  event('LedgerRemove', 'address ledger'),
  event('LedgerResumed', 'address ledger'),
  event('Losses', 'address ledger, uint256 losses, uint256 balance'),
  event('Paused', 'address account'),
  event('Redeemed', 'address indexed receiver, uint256 amount, uint256 shares'),
  event('Referral', 'address indexed sender, address indexed referral, uint256 amount, uint256 shares'),
  event('Rewards', 'address ledger, uint256 rewards, uint256 balance'),
  event('Transfer', 'address indexed from, address indexed to, uint256 value'),
  event('Unpaused', 'address account'),

  view('AUTH_MANAGER', '', 'address'),
  view('LEDGER_BEACON', '', 'address'),
  view('MAX_ALLOWABLE_DIFFERENCE', '', 'uint128'),
  view('ORACLE_MASTER', '', 'address'),
  action('addLedger', 'bytes32 _stashAccount, bytes32 _controllerAccount, uint16 _index'),
  view('allowance', 'address _owner, address _spender', 'uint256'),
  action('approve', 'address _spender, uint256 _amount', 'bool'),
  view('balanceOf', 'address _account', 'uint256'),
  view('bufferedDeposits', '', 'uint256'),
  view('bufferedRedeems', '', 'uint256'),
  action('claimUnbonded'),
  view('decimals', '', 'uint8'),
  action('decreaseAllowance', 'address _spender, uint256 _subtractedValue', 'bool'),
  action('deposit', 'uint256 _amount', 'uint256'),
  action('deposit', 'uint256 _amount, address _referral', 'uint256'),
  view('depositCap', '', 'uint256'),
  action('disableLedger', 'address _ledger'),
  action('distributeLosses', 'uint256 _totalLosses, uint256 _ledgerBalance'),
  action('distributeRewards', 'uint256 _totalRewards, uint256 _ledgerBalance'),
  action('emergencyPauseLedger', 'address _ledger'),
  view('findLedger', 'bytes32 _stashAccount', 'address'),
  action('flushStakes'),
  view('fundRaisedBalance', '', 'uint256'),
  view('getLedgerAddresses', '', 'address[]'),
  view('getPooledTokenByShares', 'uint256 _sharesAmount', 'uint256'),
  view('getSharesByPooledToken', 'uint256 _amount', 'uint256'),
  view('getStashAccounts', '', 'bytes32[]'),
  view('getTotalPooledToken', '', 'uint256'),
  view('getUnbonded', 'address _holder', 'uint256 waiting, uint256 unbonded'),
  action('increaseAllowance', 'address _spender, uint256 _addedValue', 'bool'),
  action('initialize', 'string _name, string _symbol, uint8 _decimals, address _authManager, uint256 _depositCap'),
  view('ledgerBorrow', 'address _ledger', 'uint256'),
  view('ledgerStake', 'address _ledger', 'uint256'),
  view('name', '', 'string'),
  action('nominateBatch', 'bytes32[] _stashAccounts, bytes32[][] _validators'),
  action('pause'),
  view('paused', '', 'bool'),
  action('redeem', 'uint256 _amount'),
  action('removeLedger', 'address _ledger'),
  action('resume'),
  action('resumeLedger', 'address _ledger'),
  action('setDepositCap', 'uint256 _depositCap'),
  action('setDevelopersTreasury', 'address _treasury'),
  action('setFee', 'uint16 _feeOperators, uint16 _feeTreasury, uint16 _feeDevelopers'),
  action('setLedgerBeacon', 'address _ledgerBeacon'),
  action('setLedgerFactory', 'address _ledgerFactory'),
  action('setMaxAllowableDifference', 'uint128 _maxAllowableDifference'),
  { ...action('setRelaySpec'), inputs: [relaySpec] },
  view('symbol', '', 'string'),
  view('totalSupply', '', 'uint256'),
  action('transfer', 'address _recipient, uint256 _amount', 'bool'),
  action('transferFrom', 'address _sender, address _recipient, uint256 _amount', 'bool'),
  action('transferFromLedger', 'uint256 _amount'),
  action('transferToLedger', 'uint256 _amount'),
];
