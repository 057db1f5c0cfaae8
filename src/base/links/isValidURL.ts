/** Whether a text begins like a web address ("https://" may be missing); what follows is not looked at. */
export const isValidURL = (text: string | undefined): boolean =>
  /^(https?:\/\/)?[a-z\d]([a-z\d-]*[a-z\d])?\.[a-z]{2}/.test(text ?? '');
