import { BrowserProvider, Contract, parseEther } from 'ethers';
import { dApps } from '../world/settings.ts';
import { addButton, openPage } from './page.ts';

openPage('Lamp auction', 'Old lamps for the highest bid. By ethers.');

async function bid(lot: number) {
  const provider = await BrowserProvider.discover();
  if (!provider) throw new Error('There is no wallet');
  const abi = ['function bid(uint256 lot) payable', 'error TooLate(uint256 lot)'];
  const auction = new Contract(dApps.auction, abi, await provider.getSigner());
  try {
    const bidding = await auction.getFunction('bid')(lot, { value: parseEther('0.01') });
    await bidding.wait();
    return 'The bid stands';
  } catch (error) {
    const { data, message } = error as Error & { data?: string };
    const reason = data && auction.interface.parseError(data);
    return reason ? `The auction says: ${reason.name}` : message;
  }
}

addButton('Bid for the desk lamp', () => bid(1));
addButton('Bid for the street lamp', () => bid(2));
