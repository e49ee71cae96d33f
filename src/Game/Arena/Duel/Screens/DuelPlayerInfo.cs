/*
 * Fills a detail view from DuelTop.SelectedEnemyPlayer, which DuelEnemyList or DuelRankingWindow
 * sets before the view is opened. Activated writes the name and rank and calls Add for each unit
 * of the party. Add makes the icon and, for the leader alone, also fills the window's leader
 * skill.
 */
namespace VIDA;

/// <summary>A closer look at the player whom the room has selected.</summary>
[Pin(PIN_IN_INIT, "初期化", PinTypes.Input, 10)]
[Pin(PIN_OUT_CLOSE, "閉じる", PinTypes.Output, 100)]
public class DuelPlayerInfo : Screen
{
    public const int PIN_IN_INIT = 10, PIN_OUT_CLOSE = 100;
    private const int LEADER_SKILL_IMAGE_ARRAY_INDEX_UNIT = 0, LEADER_SKILL_IMAGE_ARRAY_INDEX_CARD = 1;
    private const int UNIT_BG_IMAGE_ARRAY_INDEX_LEADER = 0, UNIT_BG_IMAGE_ARRAY_INDEX_NOT_LEADER = 1;

    public Label? mPlayerName, mPlayerRanking, mLeaderSkillName, mLeaderSkillDesc;
    public GameObject? mPlayerRankingRoot, mUnitIconTemplate, mTitleEnemy;
    public ImageArray? mLeaderSkillBg;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_INIT) return;
        // With nobody selected there is nothing to show, so the window asks to be closed and
        // doesn't stay open empty.
        if (!mUnitIconTemplate || DuelTop.Instance?.SelectedEnemyPlayer is not { } rival)
        {
            Fire(PIN_OUT_CLOSE);
            return;
        }
        GameUtility.SetText(mPlayerName, rival.Name);
        GameUtility.SetText(mPlayerRanking, rival.Rank);
        // The rank is written in any case, but its block is visible only from 1 up to the season's
        // limit. A rank of 0 or less means unlisted.
        GameUtility.SetGameObjectActive(mPlayerRankingRoot, rival.Rank > 0 && rival.Rank <= DuelTop.Rules.DuelSeasonRankingViewMax);
        // The leader is known by the place in the party, so the order of Units matters.
        foreach (var (place, unit) in rival.Units.Index()) Add(unit, place == ContestParts.Party.LeaderIndex);
        GameObject.Show(rival);
        if (this.Get<SerializeValueBehaviour>() is { } values) GameUtility.SetGameObjectActive(mTitleEnemy, !values.list.GetBool("IsHideEnemy"));
    }

    /// <summary>
    /// A null unit still gets an icon, which keeps the party's places visible.
    /// </summary>
    private void Add(UnitData? unit, bool leads)
    {
        var icon = mUnitIconTemplate!.AddCopy(unit);
        icon.Show(unit?.MainConceptCard);
        icon.InChildren<ConceptCardIcon>(inactive: true)?.Setup(unit?.MainConceptCard);
        var parts = icon.Get<SerializeValueBehaviour>()?.list;
        parts?.SetActive("leader", leads);
        parts?.GetGameObject("unit_bg")?.Get<ImageArray>()?.ImageIndex = leads ? UNIT_BG_IMAGE_ARRAY_INDEX_LEADER : UNIT_BG_IMAGE_ARRAY_INDEX_NOT_LEADER;
        // The skill texts belong to the window, not to the icon, so only the leader may write
        // them.
        if (!leads || unit?.CurrentLeaderSkill is not { } skill) return;
        GameUtility.SetText(mLeaderSkillName, skill.Name ?? "");
        GameUtility.SetText(mLeaderSkillDesc, skill.SkillParam.expr);
        GameUtility.SetGameObjectActive(mLeaderSkillBg, true);
        // The background tells whether the skill comes from the equipped concept card or from the
        // unit itself.
        mLeaderSkillBg.OrNull()?.ImageIndex = unit.IsEquipConceptLeaderSkill() ? LEADER_SKILL_IMAGE_ARRAY_INDEX_CARD : LEADER_SKILL_IMAGE_ARRAY_INDEX_UNIT;
    }
}
