import { ReadRuleQuery } from '../../rule/query';
import { RulePage } from '../../rule/RulePage';

const root = document.documentElement;
// A language without rule texts of its own shows the English ones.
const { content } = await (root.lang === 'cn' ? import('../../rule/lang/cn') : import('../../rule/lang/en'));
new RulePage(content, ReadRuleQuery(location.search), root.hasAttribute('data-tabs')).Init();
