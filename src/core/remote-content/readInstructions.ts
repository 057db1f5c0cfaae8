/*
 * Reads the stored sets of explanations and finds the one that a button or banner refers to by
 * group and slug. Reading and finding are separate steps, so sets read once can serve several
 * lookups. Parts of the wrong shape are left out instead of raising an error.
 */
import { isRecord } from '@/base/isRecord';
import { kvStore } from '@/core/kvStore';
import type { AppInstructionRef, EarningInstruction } from '@/core/store/records/staticContent';

/** One set of the explanations behind the buttons and banners of the service. */
export interface AppInstructionSet {
  title?: string;
  /** Address of a picture. */
  media?: string;
  instructions: EarningInstruction[];
}

const readText = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined);

function readStep(step: unknown): EarningInstruction[] {
  if (!isRecord(step)) return [];
  // An icon that isn't text counts as missing and gets the default.
  const [title, description, icon = '', icon_color = ''] = ['title', 'description', 'icon', 'icon_color'].map((name) =>
    readText(step[name]),
  );
  // The result is a list of none or one, so that flatMap drops a step without a title or
  // description.
  return title === undefined || description === undefined ? [] : [{ title, description, icon, icon_color }];
}

/** The sets that the last start has stored. */
export function readInstructionSets(): Record<string, unknown>[] {
  try {
    const sets: unknown = JSON.parse(kvStore.getString('app-instruction-data') ?? '');
    return Array.isArray(sets) ? sets.filter(isRecord) : [];
  } catch {
    // Text that isn't JSON makes JSON.parse throw; callers then see no sets.
    return [];
  }
}

export function findInstructionSet(
  sets: Record<string, unknown>[],
  instruction: AppInstructionRef | null | undefined,
): AppInstructionSet | undefined {
  const set = instruction && sets.find(({ group, slug }) => group === instruction.group && slug === instruction.slug);
  // A matching set without a list of instructions counts as not found.
  if (!set || !Array.isArray(set['instructions'])) return undefined;
  return {
    title: readText(set['title']),
    media: readText(set['media']),
    instructions: set['instructions'].flatMap(readStep),
  };
}
