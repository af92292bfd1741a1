// A Babel plugin. Hermes stores a text with two bytes a letter as soon as one letter is outside ASCII, so a few
// accents would double a whole word list in the phone's bundle. Such a text is written as an escaped one.
const longText = 50_000;

module.exports = ({ template, types }) => ({
  visitor: {
    StringLiteral(path) {
      const text = path.node.value;
      if (text.length < longText || !/\P{ASCII}/u.test(text)) return;
      const escaped = types.stringLiteral(text.replace(/%|\P{ASCII}/gu, encodeURIComponent));
      path.replaceWith(template.expression.ast`decodeURIComponent(${escaped})`);
    },
  },
});
