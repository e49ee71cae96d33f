namespace VIDA;

/// <summary>Lists what earns points in a quest: before the battle of the chosen one, or in a battle, which marks what it has achieved.</summary>
[Pin(PIN_REFRESH, "Refresh", PinTypes.Input)]
public class BattlePointQuestConfirm : Screen
{
    public const int PIN_REFRESH = 0;

    public PointQuestMissionItem BaseItem;

    /// <summary>Hidden with the list while the quest has no such missions.</summary>
    public GameObject? Frame;

    public override void Activated(int pinID)
    {
        var playing = SceneBattle.Instance.OrNull();
        var missions = playing?.Battle is { } battle
            ? BattlePointData.GetBonusObjectiveClearList(battle, playing.CurrentQuest?.iname)
            : BattlePointData.GetBonusObjectiveList(GlobalVars.SelectedQuestID);
        GameUtility.SetGameObjectActive(Frame, missions.Count > 0);
        BaseItem.Repeat(missions, (row, mission) => row.SetUp(mission.Clear, GameUtility.ComposeQuestBonusObjectiveText(mission), mission.Point, playing is not null));
    }

    protected override void Start() => Activated(PIN_REFRESH);
}

/// <summary>One of these missions.</summary>
public class PointQuestMissionItem : Component
{
    public Label MissionText, PointText;

    /// <summary>Lit once it is achieved; only a battle shows it.</summary>
    public ImageArray Mark;

    public void SetUp(bool isClear, string text, int point, bool is_achievement_disp)
    {
        (MissionText.Text, PointText.Text) = (text, Written.Number(point));
        Mark.ImageIndex = isClear ? 1 : 0;
        Mark.GameObject.SetActive(is_achievement_disp);
    }
}
