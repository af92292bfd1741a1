/** The one place that can mark touchables for an automation tool. None needs marks now. */
export const setTestID: (tag?: string | number) => object | null = () => null;
