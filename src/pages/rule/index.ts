/*
 * Loads the rules in the page's language, or in English if IsLang rejects it, and shows them as
 * the query asks.
 */
import { contents } from '../../rule/contents';
import { ReadRuleQuery } from '../../rule/query';
import { RulePage } from '../../rule/RulePage';
import { IsLang } from '../../texts/texts';

const root = document.documentElement;
const { lang } = root.dataset;
const { content } = await contents[IsLang(lang) ? lang : 'en']();
new RulePage(content, ReadRuleQuery(location.search), root.hasAttribute('data-tabs')).Init();
