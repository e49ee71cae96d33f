namespace VIDA;

// What the flow of a battle needs of playback and orders. Whoever lands one of these deletes it here.
public partial class SceneBattle
{
    private class State_PickupGimmick : State<SceneBattle>;
    private class State_Connect : State<SceneBattle>;
    private class State_MultiPlaySync : State<SceneBattle>;
    private class State_ArenaCalc : State<SceneBattle>;
    private class State_GvGCalc : State<SceneBattle>;
}

internal static class PendingForBattle
{
    extension(GameManager hub)
    {
        public void StartQuestPlayTime() { }
    }

    extension(Unit unit)
    {
        public void LoadBattleVoice() { }
    }
}

internal static class HomeBgSection
{
    public static void SetSection_QuestId(string questID)
    {
    }
}
