import { deviceWidth } from '@/core/device';

// Rows of a fixed size, in points: their lists know where each row lies without measuring any.

export const tokenItem = 68;
export const tokenItemMarginBottom = 8;

export const browserHomeItem = 72;
export const browserHomeItemWidth = 50;
export const browserHomeItemIconOnly = 44;
export const browserHomeItemSectionWidth = deviceWidth * 0.78;
export const browserListItemHeight = 44;
export const browserListSeparator = 16;

export const missionPoolItemHeight = 124;
export const missionPoolSeparator = 16;
