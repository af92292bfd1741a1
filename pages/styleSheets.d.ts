// A style sheet that a page imports becomes part of its HTML text.
declare module '*.css';
