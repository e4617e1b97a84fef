/** How the fields of these forms stand below each other. */
export const formStyle = { padding: 20 };
