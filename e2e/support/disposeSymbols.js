// Node 20 has these only outside jest's sandbox, and without them Playwright can't press anything in a frame.
Symbol.dispose ??= Symbol.for('nodejs.dispose');
Symbol.asyncDispose ??= Symbol.for('nodejs.asyncDispose');
