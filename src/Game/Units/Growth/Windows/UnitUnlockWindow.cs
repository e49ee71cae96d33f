/*
 * Shows the unit named by GlobalVars.UnlockUnitID, which must be set before Refresh, in one of two
 * forms. If it can join, the decide button fires PIN_OUT_UNLOCK; the joining happens outside, and
 * PIN_IN_JOINED then closes the window. Otherwise a list of quests for its shard appears, and
 * choosing one closes the window and fires PIN_OUT_QUEST.
 */
namespace VIDA;

/// <summary>Somebody who is not in the crew yet: with enough shards they join, else the window shows where shards are found.</summary>
[Pin(PIN_IN_JOINED, "Joined", PinTypes.Input)]
[Pin(PIN_OUT_UNLOCK, "Unlock", PinTypes.Output)]
[Pin(PIN_OUT_QUEST, "Selected Quest", PinTypes.Output)]
public class UnitUnlockWindow : Popup
{
    public const int PIN_IN_JOINED = 2, PIN_OUT_UNLOCK = 100, PIN_OUT_QUEST = 101;

    public GrowthRow Shards;
    public DropQuestList QuestList;
    public Label TxtTitle, TxtComment;
    public GameObject GOUnlockLimit;
    public VIDA_Button BtnDecide, BtnLook;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_JOINED) Close();
    }

    public void Refresh()
    {
        // With an unknown unit or shard, the window stays as it was.
        if (Hub.MasterParam.FindUnitParam(GlobalVars.UnlockUnitID!) is not { } unit || Hub.MasterParam.GetItemParam(unit.piece) is not { } shard) return;
        // A unit already owned gets the quest list even with shards to spare. A stock equal to the
        // need is enough: 10 of 10 lets it join.
        bool canJoin = !Player.Owns(unit.iname) && Player.GetItemAmount(shard.iname) >= unit.GetUnlockNeedPieces();
        DataSource.Bind(GameObject, unit);
        GameParameter.UpdateAll(GameObject);
        Shards.ShowNeed(shard, unit.GetUnlockNeedPieces());
        TxtTitle.Text = LocalizedText.Get(canJoin ? "sys.UNIT_UNLOCK_TITLE" : "sys.UNIT_GAINED_QUEST_TITLE");
        TxtComment.Text = LocalizedText.Get("sys.UNIT_UNLOCK_COMMENT");
        TxtComment.GameObject.SetActive(canJoin);
        GOUnlockLimit.SetActive(!canJoin && Hub.MasterParam.GetUnitUnlockTimeParam(unit.unlock_time) != null);
        BtnDecide.Interactable = canJoin;
        QuestList.GameObject.SetActive(!canJoin);
        if (!canJoin) QuestList.RefreshGainedQuests(shard);
        this.Get<FlowNode_DownloadAssets>()?.DownloadUnits = [unit.iname];
    }

    protected override void Awake()
    {
        base.Awake();
        Bind(BtnDecide, () => Fire(PIN_OUT_UNLOCK));
        Bind(BtnLook, () => CloserLook.AtUnit(GlobalVars.UnlockUnitID!, this));
        QuestList.OnQuestChosen = () =>
        {
            Close();
            Fire(PIN_OUT_QUEST);
        };
    }
}
