import { getHostName } from '@/base/links/getHostName';
import { predefinedDApps } from '@/core/dapps/predefinedDApps';
import { getId, MESSAGE_ORIGIN_PAGE } from '@/core/messages/ids';
import { getRandomBytes } from '@/platform/random';

// Texts, not functions: release builds keep no source of these.

const pageOrigin = JSON.stringify(MESSAGE_ORIGIN_PAGE);

/** Only documents that are nothing but a text send it, and these run no script that could learn it. */
export const plainTextMark = Array.from(getRandomBytes(16)).join('.');

/**
 * Forwards what the page posts to itself for the wallet, with its id in front. By the document's own text the app can
 * tell a new document from one that has only changed its address.
 */
export const BridgeScript = `(function () {
  var own = Array.from(crypto.getRandomValues(new Uint32Array(4))).join('.');
  function forward(data) {
    window.ReactNativeWebView.postMessage(JSON.stringify(data));
  }
  window.addEventListener('message', function (event) {
    var data = event.data;
    if (event.source !== window || !data || data.origin !== ${pageOrigin}) return;
    forward(Object.assign({ id: data.id }, data, { document: own }));
  });
  var isText = /^(text\\/plain|application\\/json)$/.test(document.contentType);
  forward({ document: own, mark: isText ? '${plainTextMark}' : undefined });
})();`;

/** A mark that some sites look for; they go on with the providers. */
export const ConnectToNovaScript = `(function () {
  class HandlersStore {
    constructor() {
      this.handlers = new Map();
    }
    addHandler(type, resolve, reject) {
      this.handlers.set(type, { resolve: resolve, reject: reject });
    }
    getHandler(type) {
      return this.handlers.get(type);
    }
  }
  class WalletExtension {
    constructor() {
      this.handlers = new HandlersStore();
      window.walletExtension = {
        onAppResponse: this.onAppResponse.bind(this),
        onAppSubscription: this.onAppSubscription.bind(this),
        isNovaWallet: true,
      };
    }
    postResponse(data) {
      this._postMessage(${pageOrigin}, data);
    }
    _postMessage(origin, data) {
      window.postMessage(Object.assign({}, data, { origin: origin }), '*');
    }
    onAppResponse(message, response, error) {
      var handler = this.handlers.getHandler(message);
      if (!handler) return;
      if (error) handler.reject(error);
      else handler.resolve(response);
    }
    onAppSubscription(requestId, subscription) {
      this.postResponse({ id: requestId, subscription: subscription });
    }
  }
  new WalletExtension();
})();`;

/** EVM sites that take the wallet only with a mark in their own storage. */
const markedSites = {
  /** It also has to be told its network. */
  lending: 'lend.lumenbay.example',
  exchange: 'swap.lumenbay.example',
  market: { host: 'market.canvasry.example', userKey: 'canvasry.user' },
};

const hostsWith = (flag: 'isSupportSubstrateAccount' | 'isSupportEthereumAccount') =>
  JSON.stringify(predefinedDApps.dapps.filter((dApp) => dApp[flag]).map(({ url }) => getHostName(url)));

const networkSwitch = {
  id: `${markedSites.lending}-${getId()}`,
  message: 'evm(request)',
  origin: MESSAGE_ORIGIN_PAGE,
  request: { params: [{ chainId: '0x505' }], method: 'wallet_switchEthereumChain' },
};

/** Makes known sites find the wallet. Each step by itself: a page may deny its storage, or hold something else in it. */
export const DAppScript = `(function () {
  var host = location.hostname;
  var substrate = window.injectedWeb3 && window.injectedWeb3['quillet-js'];
  function attempt(step) {
    try {
      step();
    } catch (error) {
      console.warn(error);
    }
  }
  function enable(wallet) {
    wallet.enable().catch(function (error) {
      console.warn(error);
    });
  }
  function mark() {
    localStorage.setItem('walletConnected', JSON.stringify({ isMetaMask: false, isQuillet: true }));
  }
  attempt(function () {
    if (window.Quillet) window.Quillet.isMetaMask = true;
    if (window.ethereum) window.ethereum.isMetaMask = true;
  });
  attempt(function () {
    if (host === '${markedSites.lending}' || host === '${markedSites.exchange}') mark();
  });
  attempt(function () {
    if (host === '${markedSites.lending}') window.postMessage(${JSON.stringify(networkSwitch)}, '*');
  });
  attempt(function () {
    if (host !== '${markedSites.market.host}') return;
    var user = JSON.parse(localStorage.getItem('${markedSites.market.userKey}'));
    if (!user || user.connector === 'QUILLET') return;
    user.connector = 'QUILLET';
    localStorage.setItem('${markedSites.market.userKey}', JSON.stringify(user));
  });
  attempt(function () {
    window.injectedWeb3['polkadot-js'] = substrate;
  });
  attempt(function () {
    if (window.Quillet && ${hostsWith('isSupportEthereumAccount')}.includes(host)) enable(window.Quillet);
  });
  attempt(function () {
    if (substrate && ${hostsWith('isSupportSubstrateAccount')}.includes(host)) enable(substrate);
  });
})();`;

/** Offers the text of a page that is nothing but a text, such as an exported phrase. The app takes none from others. */
export const plainTextScript = `(function () {
  var text = document.querySelector('pre');
  if (text) window.ReactNativeWebView.postMessage(text.textContent);
})(); true;`;

/** In a web view that runs it late and again, only the first time counts. */
export const joinScripts = (providers: string): string => `if (!window.walletExtension) {
${[BridgeScript, providers, ConnectToNovaScript, DAppScript].join('\n')}
}
true;`;
