import type { Page } from '@playwright/test';
import { createWalletClient, custom, type EIP1193RequestFn } from 'viem';
import { sepolia } from 'viem/chains';

/** A site that asks the wallet, as a tab of the browser hands it on. The wallet must have been opened at "/site". */
export function openSite(page: Page, origin: string) {
  const ask = async (message: string, request: unknown): Promise<unknown> => {
    // Errors of the page itself would come with a text around them.
    const { answer, error } = await page.evaluate(
      ([from, type, content]) =>
        window.askAsSite!(from, type as 'evm(request)', content).then(
          (heard) => ({ answer: heard, error: undefined }),
          (reason: Error) => ({ answer: undefined, error: reason.message }),
        ),
      [origin, message, request] as const,
    );
    if (error !== undefined) throw new Error(error);
    return answer;
  };
  const request = async ({ method, params }: { method: string; params?: unknown }): Promise<unknown> => {
    const answer = (await ask('evm(request)', { method, params })) as { result?: unknown; error?: { message: string } };
    if (answer.error) throw Object.assign(new Error(answer.error.message), answer.error);
    return answer.result;
  };
  const client = createWalletClient({
    chain: sepolia,
    transport: custom({ request: request as EIP1193RequestFn }, { retryCount: 0 }),
  });
  return { ask, client };
}
