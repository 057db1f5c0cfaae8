/** Posted by the page under the reserved id for page information. */
export interface WebRunnerPageInfo {
  url: string;
  version?: string;
  userAgent: string;
}

/** Run after each page load; the page needs a moment to write its version. */
export const getJsInjectContent = () => `
setTimeout(function () {
  var version;
  try {
    version = JSON.parse(localStorage.getItem('application') || '{}').version;
  } catch (error) {}
  window.ReactNativeWebView.postMessage(JSON.stringify({
    id: '-1',
    response: { url: window.location.href, version: version, userAgent: navigator.userAgent }
  }));
}, 300);
true;`;

/** Posts a copy of the page's local storage, or the empty text when there is none. */
export const captureStorageScript = `
(function () {
  var content = {};
  for (var i = 0; i < localStorage.length; i++) content[localStorage.key(i)] = localStorage.getItem(localStorage.key(i));
  window.ReactNativeWebView.postMessage(JSON.stringify({ backupStorage: localStorage.length ? content : '' }));
})();
true;`;
