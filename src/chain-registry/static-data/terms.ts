/** The terms of use in English. The app's own terms screens show the service's text; this one is its fallback. */
export const terms = `These terms of use are an agreement between you and the makers of Quillet. They say what Quillet does, what it does not do, and what you may expect from us and we from you. Please read them before you create, import or attach an account.

Quillet is a wallet that you run on your own device. It makes keys and keeps them there, shows what stands on public blockchains, and sends the transactions that you approve. It is neither a bank nor an exchange, a broker or a custodian: we never hold your assets, and we can neither move, freeze nor give them back.

Blockchains are public networks that nobody owns. A transaction that a network has accepted cannot be taken back, by us or by anybody else. The value of digital assets can fall sharply and without warning. Use Quillet only with assets whose loss you could bear, and ask a professional if you are not sure.

By using Quillet you confirm that you are of legal age where you live, that you are allowed to enter into this agreement, and that no law or sanction forbids you to use a service of this kind.

#### **1. Your account**

An account in Quillet is a pair of keys on your device. It is not registered with us, and we do not know that it exists. Whoever has the recovery phrase or the private key of an account controls everything in it, on every device, for ever.

You alone are responsible for keeping your recovery phrases, private keys, backup files and passwords. Write the recovery phrase down, keep it where nobody else can read it, and never type it into a website or give it to a person, whoever they claim to be. We will never ask you for it. If you lose your device and have no copy of the phrase, nobody can restore the account: we have no copy, no master key and no way around your password.

You are also responsible for every transaction and every message that you sign. Read what Quillet shows before you approve it, check the address of the recipient and the network, and refuse a request that you do not understand. A site to which you connect an account can see its address and ask you to sign, until you disconnect it.

Accounts can also be attached without their keys: accounts on a hardware wallet or on a second device that signs, and accounts that you only watch. For those, Quillet shows balances and prepares transactions, and the other device signs them. Its maker's terms hold for that device. If you attach an account that belongs to somebody else, you do so with that person's consent.

The password of Quillet protects the keys on this one device. It does not protect against somebody who knows your recovery phrase, against a device that is infected with harmful software, or against somebody who looks over your shoulder. Keep the operating system of your device up to date, lock its screen, and install Quillet only from the sources that we name on our website.

#### **2. Privacy**

We built Quillet so that it needs to know as little about you as it can. This section says what leaves your device, where it goes and why.

##### What stays on your device

Your recovery phrases, private keys and passwords stay on your device, where they are kept encrypted. So do the names you give to your accounts, your address book, your settings and the list of sites that you have connected. We cannot read any of it. When you delete the app, it is gone.

##### What others receive

Quillet has to ask others in order to show and send anything:

*Blockchain networks*

To show a balance or a history, Quillet sends your public addresses to servers of the network in question. To send a transaction, it sends the signed transaction. These servers see the internet address of your device as well. You can choose another server, or add one of your own, in the settings of each network. What a blockchain has recorded is public and permanent: anybody can read it, and nobody can delete it.

Because your addresses are public, others may connect them with you: through an exchange that knows your name, through a site to which you gave an address, or because you published it yourself. If you want to keep parts of your affairs apart, use separate accounts.

*Service providers*

Prices, pictures, lists of networks and tokens, and news for the start screen come from our own servers and from those of our providers. Such a request carries no address of yours. If you buy tokens, swap them or earn with them through a provider, that provider receives what it needs for the order, under its own terms and its own privacy policy.

##### What we collect

If you write to us, we keep your message and your address for as long as we need them to answer you. If you register for one of our services, we keep what you give us there in order to provide it. Our servers write short technical logs, which we use to find faults and to ward off attacks and then delete. We do not sell personal data, and we do not build profiles of our users.

##### Your rights

You may ask us which personal data we hold about you, have it corrected, have it deleted, or receive a copy of it. You may withdraw a consent at any time; what was done before stays lawful. We will answer within the time that the law allows us. If you are not content with our answer, you may turn to the data protection authority of the place where you live.

#### **3. Links to others**

Quillet shows and opens websites, applications and services that do not belong to us. A link is not a recommendation. We do not check these sites, we do not control what they ask you to sign, and we are not responsible for what they do with your data or your assets. Their own terms hold between you and them. If a site behaves in a way that you did not expect, disconnect it and reject its requests.

Networks, tokens and collections can be added to Quillet by anybody who knows their address. That a token appears in the wallet does not mean that it is genuine, that it has a value, or that it is what its name says.

Some functions of Quillet put you in touch with protocols and providers: swaps between tokens, transfers between networks, staking, lending and the purchase of tokens. Quillet prepares such an order and shows you its conditions; the protocol or the provider carries it out. Rates can change between the quote and the execution. Staked assets may be locked for days or weeks, and a network may cut them as a penalty when the validator you chose misbehaves. Rewards are estimates and are never guaranteed. Please learn how a protocol works before you entrust assets to it.

#### **4. Forbidden uses**

You may use Quillet for every lawful purpose. You may not use it:

1. to break a law or a regulation that applies to you;
2. to launder money, to finance terrorism or to evade taxes;
3. to get around sanctions, or to deal with persons to whom sanctions apply;
4. to deceive others, or to obtain their keys, phrases, passwords or assets;
5. to deal in stolen assets or in the proceeds of a crime;
6. to infringe copyrights, trademarks or other rights of others;
7. to threaten, harass or defame others, or to harm minors;
8. to spread viruses, spyware or any other harmful software;
9. to disturb or overload our servers, those of our providers or a public network, or to get around their safeguards;
10. to pass yourself off as us, or to offer a changed copy of Quillet under our name.

If we learn of such a use, we may close the services that we run ourselves to the person concerned, and we may inform the authorities where the law demands it. We have no power over accounts on a blockchain.

You are also responsible for finding out which taxes apply to what you do with digital assets, and for declaring and paying them. Quillet does not work out taxes, does not report to any authority on your behalf, and does not give tax advice. Its history can help you with your records, but it may be incomplete.

#### **5. Intellectual property**

The name Quillet, its logo, its design and its texts belong to us or to those who have licensed them to us. We grant you a free, personal right to install Quillet and to use it, for as long as you keep to these terms. This right is not exclusive and cannot be passed on. Parts of Quillet come from open-source projects; for those parts the licences of these projects hold, and nothing in these terms restricts them. The names and logos of networks, tokens and services belong to their owners and are shown only so that you can recognise them.

If you send us an idea or a suggestion, we may use it without owing you anything for it.

You may not remove notices of copyright from Quillet, rent it out or sell it, or use our name and our logo in a way that suggests that we support your product. You may of course write about Quillet, show pictures of it and link to our website.

#### **6. Liability**

We provide Quillet as it is and as it is available. We work with care, but we cannot promise that it is free of faults, that it always works, or that every balance, price, fee or name it shows is correct and up to date. What it shows about prices, rewards and tokens is information and not advice.

As far as the law permits, we are not liable for losses that arise from lost or stolen keys, phrases, passwords or devices; from transactions that you approved, or that were sent to a wrong address or over a wrong network; from faults, attacks or changes in a blockchain, a smart contract or a service of others; from a fall in the value of an asset; or from times at which Quillet or a network could not be reached. As far as the law permits, we are not liable for lost profits or for indirect damage either.

Networks change their rules from time to time, and sometimes a network splits into two. We decide which networks and tokens Quillet supports, and we may stop supporting one. Your assets on it are not affected by that: with your recovery phrase you can reach them through any other software that supports the network.

Nothing in these terms limits a liability that cannot be limited by law, such as that for intent, for gross negligence, or for harm to life and health. If you are a consumer, the rights that the law of your country gives you remain untouched.

#### **7. Indemnity**

If others make claims against us because you broke these terms, broke a law or infringed somebody's rights while using Quillet, you will compensate us for the damage and for the reasonable costs of our defence, as far as you are to blame. We will tell you about such a claim without delay and give you the opportunity to respond to it.

#### **8. Severability**

If a part of these terms is or becomes invalid, the other parts remain in force. The invalid part is replaced by the rule of law that comes closest to its purpose. If we do not insist on one of our rights at once, we have not given it up.

#### **9. Disputes**

If there is a problem, please write to us first: most things can be settled with a few messages. If we do not reach an agreement within sixty days, either of us may go to court. The law of the place where the makers of Quillet have their seat applies, and the courts of that place decide. If you are a consumer, you may also rely on the protection that the law of your own country gives you and go to the courts there.

Before a dispute goes to court, each of us will describe the matter to the other in writing: what happened, when it happened, and what should be done about it. Periods of limitation do not run while we are negotiating. Claims are made by each person in their own name, as far as the law of the place where you live allows us to agree on this.

#### **10. Changes**

Quillet changes, and so do the laws that apply to it. We may add functions, change them or remove them, and we may change these terms. We will announce an important change in the app before it takes effect. If you do not agree with the new terms, stop using Quillet; with your recovery phrase you can take your accounts to another wallet at any time.

New versions mend faults and close security gaps. Install them soon after they appear. We can give help only for the newest version, and old versions may stop working when a network or a service changes.

#### **11. Acceptance**

By installing or using Quillet you accept these terms. If you do not accept them, do not use it. These terms are the whole agreement between you and us about the use of Quillet and replace all earlier ones. Where a translation differs from the English text, the English text holds.

#### **12. Contact**

If you have a question about these terms or about your data, write to [support@quillet.example](mailto:support@quillet.example).

Last modified Jan 10, 2024.
`;
