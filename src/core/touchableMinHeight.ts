/** The smallest height and width that a thumb hits without care. */
export const touchableMinHeight = 48;
