using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

// While the hub's own reports of missions are held back, home makes them.
public partial class HomeWindow
{
    private const float SyncTrophyInterval = 5;
    private const ESerializeCompressMethod ReportMethod = ESerializeCompressMethod.TYPED_MESSAGE_PACK;

    private float mSyncTrophyInterval = SyncTrophyInterval;

    private static bool HasProgressToReport =>
        GameManager.Instance.update_trophy_lock.IsLock && GameManager.Instance.Player.TrophyData.TrophyStatesList.Any(static state => state.IsDirty);

    private static List<TrophyState> Unreported(bool challenges) =>
        [.. GameManager.Instance.Player.TrophyData.TrophyStatesList.Where(state => state.IsDirty && state.Param?.IsChallengeMission == challenges)];

    /// <summary>The game may never come back, so what is unreported goes at once. It stays marked, in case it is lost.</summary>
    protected override void OnAppPause(bool paused)
    {
        if (!paused || Network.Mode != Network.EConnectMode.Online || !HasProgressToReport) return;
        if (Unreported(challenges: false) is [_, ..] trophies)
            Network.RequestAPIImmediate(new ReqUpdateTrophy(trophies, static _ => Network.RemoveAPI(), false, ReportMethod), autoRetry: true);
        if (Unreported(challenges: true) is [_, ..] challenges)
            Network.RequestAPIImmediate(new ReqUpdateBingo(challenges, static _ => Network.RemoveAPI(), false, ReportMethod), autoRetry: true);
    }

    protected override void OnAppFocus(bool focused) => OnAppPause(!focused);

    /// <summary>Asking is what lets the time pass.</summary>
    private bool IsTimeToReport()
    {
        if (!HasProgressToReport) return false;
        if (mSyncTrophyInterval > 0) mSyncTrophyInterval -= Clock.UnscaledDelta;
        return mSyncTrophyInterval <= 0 && !CriticalSection.IsActive && Network.Mode == Network.EConnectMode.Online;
    }

    private sealed class State_UpdateTrophy : State<HomeWindow>
    {
        public override void Begin(HomeWindow self)
        {
            var sent = Unreported(challenges: false);
            if (sent.Count == 0) self.mStateMachine!.GotoState<State_UpdateChallengeMission>();
            else Network.RequestAPI(new ReqUpdateTrophy(sent, www => Answered(self, sent, www), false, ReportMethod));
        }

        private static void Answered(HomeWindow self, List<TrophyState> sent, WWWResult www)
        {
            self.mSyncTrophyInterval = SyncTrophyInterval;
            if (!GameManager.ReadReport(www, out var body))
            {
                if (!Network.IsError) self.mStateMachine!.GotoState<State_Default>(); // refused, and tried again after a while
                return;
            }
            foreach (var state in sent) state.IsDirty = false;
            GameManager.Instance.RequestUpdateBadges(GameManager.BadgeTypes.DailyMission);
            GameManager.EnterReportedStars(body);
            Network.RemoveAPI();
            self.mStateMachine!.GotoState<State_UpdateChallengeMission>();
        }
    }

    private sealed class State_UpdateChallengeMission : State<HomeWindow>
    {
        public override void Begin(HomeWindow self)
        {
            var sent = Unreported(challenges: true);
            if (sent.Count > 0)
            {
                Network.RequestAPI(new ReqUpdateBingo(sent, _ => Answered(self, sent), false, ReportMethod));
                return;
            }
            self.mSyncTrophyInterval = SyncTrophyInterval;
            self.mStateMachine!.GotoState<State_Default>();
        }

        private static void Answered(HomeWindow self, List<TrophyState> sent)
        {
            self.mSyncTrophyInterval = SyncTrophyInterval;
            if (Network.IsError)
            {
                if (FlowNode_Network.ForgetOrRetry()) self.mStateMachine!.GotoState<State_Default>();
                return;
            }
            foreach (var state in sent) state.IsDirty = false;
            Network.RemoveAPI();
            self.mStateMachine!.GotoState<State_Default>();
        }
    }
}
