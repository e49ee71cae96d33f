namespace VIDA;

/// <summary>Fetches the player's progress in quests.</summary>
public class FlowNode_ReqBtlCom : FlowNode_Network
{
    public override void OnActivate(int pinID) => throw new NotImplementedException();
    public override void OnSuccess(WWWResult www) => throw new NotImplementedException();

    public class JSON_ReqBtlComResponse
    {
        public JSON_QuestProgress[] quests;
        public JSON_ReqTowerResuponse.Json_TowerProg[] towers;
        public ReqBtlCom.GenesisStar[] genesis_stars;
        public ReqBtlCom.AdvanceStar[] advance_stars;
        public JSON_ChapterCount[] areas;
        public JSON_StoryExChallengeCount story_ex_challenge;
        public JSON_QuestCombatPowers combat_powers;
        public JSON_ExtraQuestClearElementProgress[] elem_ex_quests;
    }
}
