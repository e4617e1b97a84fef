import { Markup } from '../checkout/html';

/** The page talks to the app that shows it, and to nobody else. */
export const script = new Markup(`
  const app = window.ReactNativeWebView || { postMessage: (message) => parent.postMessage(message, '*') };
  const say = (action, params) => app.postMessage(JSON.stringify({ plovistaAction: { action, params } }));
  const form = document.querySelector('form');
  const fault = document.querySelector('#fault');
  document.querySelector('#close')?.addEventListener('click', () => say('CLOSE_MODAL'));
  document.querySelector('#standard')?.addEventListener('click', () => say('SWITCH_TO_STANDARD'));

  const finish = (name, value) => {
    const data = [{ name: 'properties[' + name + ']', value }];
    if (form.hasAttribute('data-bare')) app.postMessage(JSON.stringify(data));
    else say('ADD_TO_CART', { data });
  };

  function sendDesign() {
    const chosen = [...form.querySelectorAll('[data-part]')].flatMap((part) => {
      const choice = part.querySelector(':checked');
      const more = choice.hasAttribute('data-initials') ? [part.querySelector('[name=initials]').value.trim()] : [];
      return choice.value ? { attributeName: part.dataset.part, values: [choice.value, ...more].filter(Boolean) } : [];
    });
    const attributes = [...chosen, ...JSON.parse(form.dataset.kept)];
    finish('_customized_attributes', JSON.stringify({ attributes }));
  }

  async function sendMeasures() {
    const fields = [...form.querySelectorAll('.measure input')];
    const { sizing, category: categoryName, make: designType } = form.dataset;
    const email = new URLSearchParams(location.search).get('email');
    const body = JSON.stringify({ email, categoryName, designType, kilos: Number(form.elements.Weight.value) });
    const reply = await fetch(sizing, { method: 'POST', body }).catch(() => undefined);
    if (!reply?.ok) {
      fault.textContent = 'Your measures could not be saved. Please try again.';
      return;
    }
    finish('customSize', fields.map(({ name, value, dataset }) => [name, Number(value), dataset.unit].join(' ')).join(', '));
  }

  form.onsubmit = async (event) => {
    event.preventDefault();
    fault.textContent = '';
    form.classList.add('asked');
    const wrong = form.querySelector('input:invalid');
    if (wrong) wrong.focus();
    else if (form.dataset.kind === 'design') sendDesign();
    else await sendMeasures();
  };
`);
