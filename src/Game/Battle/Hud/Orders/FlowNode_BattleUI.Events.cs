namespace VIDA;

// Moments of the battle that raise an event, named by a field, for the graphs of the display.
public partial class FlowNode_BattleUI
{
    public string QuestStart = "", QuestStart_Short = "", QuestStart_Arena = "", QuestStart_VS = "", QuestStart_RankMatch = "";
    public string QuestStart_Raid = "", QuestStart_GuildRaidMock = "", QuestStart_GenesisBoss = "", QuestStart_AdvanceBoss = "";
    public string QuestEnd = "", QuestWin = "", QuestWin_Arena = "", QuestWin_Duel = "", QuestWin_Versus = "";
    public string QuestWin_GenesisBoss = "", QuestWin_AdvanceBoss = "", QuestLose = "", QuestLose_Arena = "", QuestLose_Duel = "";
    public string QuestLose_Versus = "", QuestLose_WorldRaid = "", QuestLoseVideoButton = "", QuestLose_ArenaVideoButton = "";
    public string QuestLose_VersusVideoButton = "", QuestLose_WorldRaidVideoButton = "", QuestDraw_Versus = "";
    public string QuestWin_Audience = "", Result = "", Result_MP = "", Result_Arena = "", Result_Duel = "", Result_Tower = "";
    public string Result_Versus = "", Result_MultiTower = "", Result_RankMatch = "", Result_Raid = "", Result_GenesisBoss = "";
    public string Result_AdvanceBoss = "", Result_GuildRaid = "", Result_GvG = "", Result_WorldRaid = "", Result_PointQuest = "";
    public string PlayAgain = "", MapViewStart = "", MapViewEnd = "", MapViewSelectUnit = "", MapViewSelectGrid = "";
    public string VersusStart = "", VersusEnd = "", MPSelectContinueWaitingStart = "", MPSelectContinueWaitingEnd = "";
    public string AutoBattleToggle = "", BattleSpeedToggle = "", ContinueDecide = "";

    public void OnQuestStart() => Raise(QuestStart);
    public void OnQuestStart_Short() => Raise(QuestStart_Short);
    public void OnQuestStart_Arena() => Raise(QuestStart_Arena);
    public void OnQuestStart_VS() => Raise(QuestStart_VS);
    public void OnQuestStart_RankMatch() => Raise(QuestStart_RankMatch);
    public void OnQuestStart_Raid() => Raise(QuestStart_Raid);
    public void OnQuestStart_GuildRaidMock() => Raise(QuestStart_GuildRaidMock);
    public void OnQuestStart_GenesisBoss() => Raise(QuestStart_GenesisBoss);
    public void OnQuestStart_AdvanceBoss() => Raise(QuestStart_AdvanceBoss);
    public void OnQuestEnd() => Raise(QuestEnd);
    public void OnQuestWin() => Raise(QuestWin);
    public void OnArenaWin() => Raise(QuestWin_Arena);
    public void OnDuelWin() => Raise(QuestWin_Duel);
    public void OnVersusWin() => Raise(QuestWin_Versus);
    public void OnGenesisBossWin() => Raise(QuestWin_GenesisBoss);
    public void OnAdvanceBossWin() => Raise(QuestWin_AdvanceBoss);
    public void OnQuestLose() => Raise(QuestLose);
    public void OnArenaLose() => Raise(QuestLose_Arena);
    public void OnDuelLose() => Raise(QuestLose_Duel);
    public void OnVersusLose() => Raise(QuestLose_Versus);
    public void OnWorldRaidLose() => Raise(QuestLose_WorldRaid);
    public void OnQuestLoseVideoButton() => Raise(QuestLoseVideoButton);
    public void OnArenaLoseVideoButton() => Raise(QuestLose_ArenaVideoButton);
    public void OnVersusLoseVideoButton() => Raise(QuestLose_VersusVideoButton);
    public void OnWorldRaidLoseVideoButton() => Raise(QuestLose_WorldRaidVideoButton);
    public void OnVersusDraw() => Raise(QuestDraw_Versus);
    public void OnAudienceWin() => Raise(QuestWin_Audience);
    public void OnResult() => Raise(Result);
    public void OnResult_MP() => Raise(Result_MP);
    public void OnResult_Arena() => Raise(Result_Arena);
    public void OnResult_Duel() => Raise(Result_Duel);
    public void OnResult_Tower() => Raise(Result_Tower);
    public void OnResult_Versus() => Raise(Result_Versus);
    public void OnResult_MultiTower() => Raise(Result_MultiTower);
    public void OnResult_RankMatch() => Raise(Result_RankMatch);
    public void OnResult_Raid() => Raise(Result_Raid);
    public void OnResult_GenesisBoss() => Raise(Result_GenesisBoss);
    public void OnResult_AdvanceBoss() => Raise(Result_AdvanceBoss);
    public void OnResult_GuildRaid() => Raise(Result_GuildRaid);
    public void OnResult_GvG() => Raise(Result_GvG);
    public void OnResult_WorldRaid() => Raise(Result_WorldRaid);
    public void OnResult_PointQuest() => Raise(Result_PointQuest);
    public void OnSupportSelectStart() => Raise(PlayAgain);
    public void OnMapViewStart() => Raise(MapViewStart);
    public void OnMapViewEnd() => Raise(MapViewEnd);
    public void OnMapViewSelectUnit() => Raise(MapViewSelectUnit);
    public void OnMapViewSelectGrid() => Raise(MapViewSelectGrid);
    public void OnVersusStart() => Raise(VersusStart);
    public void OnVersusEnd() => Raise(VersusEnd);
    public void OnMPSelectContinueWaitingStart() => Raise(MPSelectContinueWaitingStart);
    public void OnMPSelectContinueWaitingEnd() => Raise(MPSelectContinueWaitingEnd);
    public void OnAutoBattleToggle() => Raise(AutoBattleToggle);
    public void OnBattleSpeedToggle() => Raise(BattleSpeedToggle);
    public void OnContinueDecide() => Raise(ContinueDecide);

    private void Raise(string name) => FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, name);
}
