namespace VIDA;

public partial class EventScript
{
    // Three ways of cutting a story short: the button of a staged scene, that of a scene of portraits, and the replay's.
    public partial class Sequence
    {
        private readonly List<EventAction> mFinishing = [];
        private EventAction[] mLeftOut = [];
        private bool mForceSkip;

        /// <summary>Ends what only waits, lets what moves arrive, and puts all later commands into their end states.</summary>
        public void GoToEndState()
        {
            mForceSkip = true;
            mFinishing.AddRange(Actions.Where(static action => action.enabled));
            mLeftOut = mFinishing is [] ? [] : Actions[(Array.FindLastIndex(Actions, static action => action.enabled) + 1)..];
            foreach (var action in mLeftOut) action.Skip = true; // what arrives meanwhile must not hand on to them
        }

        /// <summary>Goes on where skipping is forbidden or the scene changes, or else ends.</summary>
        public void OnQuit()
        {
            ActiveButtons(false);
            GameUtility.SetGameObjectActive(EventQuit.Find(), false);
            EventAction? running = null;
            foreach (var action in Actions)
            {
                if (action is Event2dAction_SELoop { enabled: true }) (action.enabled, action.Skip) = (false, true);
                else if (action.enabled) running = action;
                else if (running is null) continue;
                else if (action is Event2dAction_QuitDisable or Event2dAction_Scene) break;
                else action.Skip = true;
            }
            running?.OnEventSkip();
        }

        /// <summary>Runs through all commands at once, as far as they let themselves be skipped.</summary>
        public void OnQuitImmediate()
        {
            EventAction? last = null;
            foreach (var action in Actions)
            {
                if (action.enabled) (last = action).SkipImmediate();
                action.Skip = true;
            }
            last?.OnEventSkip();
        }

        public bool ReplaySkipButtonEnable() => Array.TrueForAll(Actions, static action => !action.enabled || action.ReplaySkipButtonEnable());

        private void UpdateForceSkip()
        {
            foreach (var action in mFinishing.Where(static action => action.enabled))
            {
                if (action is EventAction_WaitTap or EventAction_Speech or EventAction_FadeCanvas or EventAction_FadeScreen or EventAction_WaitSeconds)
                {
                    action.GoToEndState();
                    action.enabled = false;
                }
                else
                {
                    action.Update();
                }
            }
            mFinishing.RemoveAll(static action => !action.enabled);
            if (mFinishing.Count > 0) return;
            foreach (var action in mLeftOut) action.GoToEndState();
            mForceSkip = false;
        }
    }
}
