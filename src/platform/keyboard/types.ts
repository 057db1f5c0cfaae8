/** What Android does with the window under the soft keyboard: make it smaller, or move it up. */
export type SoftKeyboardMode = 'resize' | 'pan';
