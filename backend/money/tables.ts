import type { Tables } from '../core/store.ts';

/** All tables of the feature make one list: a purchase has to stand beside the ledger's rows. */
export const tables: Tables = {
  area: 'money',
  steps: [
    `-- Amounts are whole smallest units of a coin. People have their own number as account, the
    -- house has those below zero: only it may owe, since every coin in use is one that it issued.
    CREATE TABLE coin_balances (
      account INTEGER PRIMARY KEY,
      balance INTEGER NOT NULL DEFAULT 0,
      movements INTEGER NOT NULL DEFAULT 0,
      CHECK (balance >= 0 OR account < 0)
    ) STRICT;
    CREATE TABLE coin_transfers (
      id INTEGER PRIMARY KEY,
      payer INTEGER NOT NULL,
      payee INTEGER NOT NULL,
      amount INTEGER NOT NULL CHECK (amount > 0),
      kind TEXT NOT NULL,
      -- What is paid for. Nobody pays for the same thing twice.
      reference TEXT NOT NULL,
      about TEXT NOT NULL,
      at INTEGER NOT NULL,
      CHECK (payer <> payee),
      UNIQUE (payer, kind, reference)
    ) STRICT;
    -- Both sides of each transfer, in the order in which a wallet shows them.
    CREATE TABLE coin_entries (
      account INTEGER NOT NULL,
      transfer_id INTEGER NOT NULL REFERENCES coin_transfers,
      amount INTEGER NOT NULL,
      PRIMARY KEY (account, transfer_id)
    ) STRICT, WITHOUT ROWID;
    -- Totals by day, so that a wallet with a long history opens as fast as a new one.
    CREATE TABLE coin_days (
      account INTEGER NOT NULL,
      day INTEGER NOT NULL,
      sent INTEGER NOT NULL DEFAULT 0,
      received INTEGER NOT NULL DEFAULT 0,
      PRIMARY KEY (account, day)
    ) STRICT, WITHOUT ROWID;

    CREATE TRIGGER book_transfer AFTER INSERT ON coin_transfers BEGIN
      INSERT INTO coin_entries (account, transfer_id, amount)
        VALUES (new.payer, new.id, -new.amount), (new.payee, new.id, new.amount);
      INSERT OR IGNORE INTO coin_days (account, day)
        VALUES (new.payer, new.at / 86400000), (new.payee, new.at / 86400000);
      UPDATE coin_days SET sent = sent + new.amount
        WHERE account = new.payer AND day = new.at / 86400000;
      UPDATE coin_days SET received = received + new.amount
        WHERE account = new.payee AND day = new.at / 86400000;
    END;
    -- The balance exists before it changes: a check looks at a new row first, and at the amount
    -- alone it would refuse every payment.
    CREATE TRIGGER count_entry AFTER INSERT ON coin_entries BEGIN
      INSERT OR IGNORE INTO coin_balances (account) VALUES (new.account);
      UPDATE coin_balances SET balance = balance + new.amount, movements = movements + 1
        WHERE account = new.account;
    END;
    CREATE TRIGGER keep_transfers BEFORE UPDATE ON coin_transfers
      BEGIN SELECT RAISE(ABORT, 'transfers never change'); END;
    CREATE TRIGGER keep_old_transfers BEFORE DELETE ON coin_transfers
      BEGIN SELECT RAISE(ABORT, 'transfers never go'); END;
    CREATE TRIGGER keep_entries BEFORE UPDATE ON coin_entries
      BEGIN SELECT RAISE(ABORT, 'entries never change'); END;
    CREATE TRIGGER keep_old_entries BEFORE DELETE ON coin_entries
      BEGIN SELECT RAISE(ABORT, 'entries never go'); END;
    -- The next person would get the number, and the coins with it.
    CREATE TRIGGER keep_coin_owners BEFORE DELETE ON users
      WHEN EXISTS (SELECT 1 FROM coin_balances WHERE account = old.id)
      BEGIN SELECT RAISE(ABORT, 'somebody who has coins stays'); END;

    -- Plans that were paid, one row for each payment. The latest start counts.
    CREATE TABLE plan_periods (
      id INTEGER PRIMARY KEY,
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      plan_id INTEGER NOT NULL,
      starts_at INTEGER NOT NULL,
      ends_at INTEGER NOT NULL
    ) STRICT;
    CREATE INDEX plan_periods_of_user ON plan_periods (user_id, ends_at);`,
    `CREATE TABLE orders (
      id INTEGER PRIMARY KEY,
      payment_id TEXT NOT NULL UNIQUE,
      user_id INTEGER NOT NULL REFERENCES users,
      kind TEXT NOT NULL,
      item INTEGER NOT NULL,
      title TEXT NOT NULL,
      -- Euro cents.
      price INTEGER NOT NULL CHECK (price > 0),
      fees INTEGER NOT NULL,
      vat_number TEXT NOT NULL,
      state TEXT NOT NULL DEFAULT 'open',
      invoice INTEGER UNIQUE,
      created_at INTEGER NOT NULL
    ) STRICT;
    CREATE INDEX orders_of_user ON orders (user_id, kind, id);
    -- What the stand-in for the payment service keeps; the back end itself never reads it.
    CREATE TABLE test_payments (
      id TEXT PRIMARY KEY,
      value TEXT NOT NULL,
      state TEXT NOT NULL
    ) STRICT;

    -- Who brought whom.
    CREATE TABLE referrals (
      user_id INTEGER PRIMARY KEY REFERENCES users ON DELETE CASCADE,
      referrer_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE
    ) STRICT;
    CREATE INDEX referrals_by ON referrals (referrer_id);
    CREATE TABLE payouts (
      id INTEGER PRIMARY KEY,
      user_id INTEGER NOT NULL REFERENCES users,
      method TEXT NOT NULL,
      -- Euro cents.
      amount INTEGER NOT NULL,
      created_at INTEGER NOT NULL
    ) STRICT;
    CREATE INDEX payouts_of_user ON payouts (user_id, id);
    CREATE TABLE payout_settings (
      user_id INTEGER PRIMARY KEY REFERENCES users ON DELETE CASCADE,
      method TEXT NOT NULL,
      address TEXT NOT NULL
    ) STRICT;`,
    "ALTER TABLE orders ADD COLUMN language TEXT NOT NULL DEFAULT 'en';",
  ],
};
