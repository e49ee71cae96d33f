using Outcome = VIDA.BattleCore.QuestResult;

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>A watched match has been decided.</summary>
    private sealed class State_AudienceEnd : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            if (self.CheckAudienceResult() is Outcome.Win or Outcome.Lose) self.BattleUI?.OnAudienceWin();
            else self.BattleUI?.OnVersusDraw();
            self.GotoState_WaitSignal<State_ExitQuest>();
            Network.Abort();
        }
    }

    /// <summary>No more comes of a watched match that was not decided.</summary>
    private sealed class State_AudienceForceEnd : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            UIUtility.SystemMessage(LocalizedText.Get("sys.MULTI_VERSUS_AUDIENCE_END"), _ => self.GotoState<State_ExitQuest>());
            Network.ResetError();
        }
    }

    /// <summary>One of the players of a watched match has left it.</summary>
    private sealed class State_AudienceRetire : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            int seat = self.CheckAudienceResult() == Outcome.Win ? 2 : 1;
            UIUtility.SystemMessage(LocalizedText.Get("sys.MULTI_VERSUS_AUDIENCE_RETIRE", StartedPlayer(seat)?.data.playerName ?? $"{seat}P"), _ => self.GotoState<State_AudienceEnd>());
        }
    }
}
