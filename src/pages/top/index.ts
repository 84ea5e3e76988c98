/*
 * Hands the features that the login page needs to Start once WhenBooted runs the callback; what
 * follows login sits behind a dynamic import.
 */
import { WhenBooted } from '../../common/settings';
import { rotateHintFeature } from '../../core/rotateHint';
import { Start } from '../../core/start';
import { loginFeature } from '../../panels/login/main_ui_login';
import { messageFeature } from '../../panels/message/main_ui_message';
import { panelsFeature } from '../../panels/Panel';

const loginParts = [messageFeature, loginFeature, rotateHintFeature, panelsFeature];

WhenBooted(() => Start(loginParts, async () => (await import('./afterLogin')).afterLogin));
