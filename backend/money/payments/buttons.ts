/**
 * The stand-in's script for checkout pages, with the shape of the real one. It is sent as its own
 * text, so nothing from outside the function may be used in it.
 */
export function buttons(service: string, texts: Record<string, string>) {
  type Handlers = {
    createOrder: () => string | Promise<string>;
    onApprove: (data: object, actions: object) => Promise<void>;
    onCancel: () => void;
    onError: (reason: unknown) => void;
  };
  // biome-ignore lint/suspicious/noExplicitAny: runs in a page, whose types the back end doesn't have.
  const page = globalThis as any;
  const SILENCE = 4000;

  page.paypal = {
    Buttons: ({ createOrder, onApprove, onCancel, onError }: Handlers) => {
      let isBusy = false;

      const step = async (name: string) => {
        const answer = await fetch(`${service}/buyer/${await createOrder()}/${name}`, {
          method: 'POST',
        });
        if (!answer.ok) throw new Error(`The payment service answered ${answer.status}`);
        return (await answer.json()) as { id: string };
      };

      const approve = async () => {
        const { id } = await step('approve');
        await onApprove({ orderID: id }, { order: { capture: () => step('capture') } });
      };

      const decline = async () => {
        await step('decline');
        throw new Error('Declined');
      };

      // The money is taken, and the page never hears of it.
      const silence = async () => {
        await step('approve');
        await step('capture');
        await new Promise((resolve) => setTimeout(resolve, SILENCE));
        throw new Error('No answer in time');
      };

      const choices: [string, string, () => Promise<void>][] = [
        ['pay', 'background:#ffc439;color:#111;font-weight:700', approve],
        [
          'cancel',
          'background:transparent;color:inherit;border:1px solid #8888',
          async () => onCancel(),
        ],
        ['decline', 'background:transparent;color:inherit;min-height:44px;font-size:14px', decline],
        ['silence', 'background:transparent;color:inherit;min-height:44px;font-size:14px', silence],
      ];

      return {
        render: (place: string) => {
          for (const [name, style, choose] of choices) {
            const button = page.document.createElement('button');
            button.textContent = texts[name];
            button.style.cssText = `display:block;width:100%;min-height:48px;margin-top:8px;border:0;border-radius:24px;font:600 16px system-ui,sans-serif;cursor:pointer;${style}`;
            button.onclick = async () => {
              if (isBusy) return;
              isBusy = true;
              button.style.opacity = '.6';
              try {
                await choose();
              } catch (reason) {
                onError(reason);
              }
            };
            page.document.querySelector(place).append(button);
          }
        },
      };
    },
  };
}
