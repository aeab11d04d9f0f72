/** Of every option that explains itself. */
export const TOOLTIP = { product: 'spotMargin', isUsingBottomSheet: true } as const
