namespace VIDA;

/// <summary>What the server needs to know of a battle to give it points.</summary>
public static class BattlePointData
{
    public static List<PointQuestBonusObjective> GetBonusObjectiveList(string? quest) =>
        PointQuestMissionParam.GetPointQuestMissionParam(PointQuestParam.GetPointQuestParam(quest)?.MissionIname)?.GetPointQuestBonusMissionObjective() ?? [];

    public static Json_BtlPointResult CreateBtlPointResult(BattleCore battle, string quest)
    {
        int progress = 0;
        return new()
        {
            action_num = PointQuestParam.GetPointQuestParam(quest)?.GetActionNum(battle, battle.AllUnits) ?? 0,
            dead_num = battle.GetPlayerUnitDeadCount(),
            missions =
            [
                .. GetBonusObjectiveList(quest).Where(mission => battle.IsBonusObjectiveComplete(mission, ref progress))
                    .Select(static mission => new Json_BtlPointMission { type = (int)mission.Type, val = mission.TypeParam }),
            ],
        };
    }
}

/// <summary>How a battle's points came about, line by line, while their sum counts up.</summary>
public class PointQuestResultWindow : Component
{
    public GameObject? DetailListItem, QuestHighScoreBadge;
    public Label? QuestPoint, CumulativePoint;
    public float CountUpTime = 0.8f;
    private readonly RowCopies mListItem = new();
    private Json_PointQuestResult? mResultData;
    private float mCounted;

    protected override void Start()
    {
        if ((mResultData = SceneBattle.Instance.OrNull()?.PointQuestResult) is not { } result) return;
        Add(LocalizedText.Get("sys.POINTS_WIN"), $"{result.win:N0}");
        foreach (var mission in result.missions ?? [])
            Add(GameUtility.ComposeQuestBonusObjectiveText(new() { Type = (EMissionType)mission.type, TypeParam = mission.val }), $"+{mission.point:N0}");
        (string Key, int Percent)[] bonuses =
        [
            ("ELEMENT", result.sel_elem), ("ALIKE", result.elem + result.artifact + result.sex + result.birth), ("SPEED", result.action_num),
            ("LOSSES", result.dead_num), ("FEW", result.party_num), ("GUESTS", result.unit_bonus + result.concept_bonus),
        ];
        foreach (var (key, percent) in bonuses.Where(static bonus => bonus.Percent != 0)) Add(LocalizedText.Get("sys.POINTS_" + key), $"{percent:+0;–0}%");

        void Add(string what, string value)
        {
            Label[] texts = [.. mListItem.Add(DetailListItem!, what).AllInChildren<Label>()];
            (texts[0].Text, texts[^1].Text) = (what, value);
        }
    }

    protected override void Update()
    {
        if (mResultData is not { } result || mCounted >= 1) return;
        mCounted = Math.Min(1, mCounted + Clock.UnscaledDelta / CountUpTime);
        GameUtility.SetText(QuestPoint, $"{result.this_time * mCounted:N0}");
        GameUtility.SetText(CumulativePoint, $"{result.total_before + (result.total - result.total_before) * mCounted:N0}");
        GameUtility.SetGameObjectActive(QuestHighScoreBadge, mCounted >= 1 && result.is_best_updated != 0);
    }
}
