/*
 * Builds one row for each skill of the ability bound to this window and reports the chosen skill
 * through OnSelectSkill. Refresh throws away the old rows, reads the ability, gathers its skills
 * with SkillsOf and copies the template for each. The unit kept in mUnit decides whether a row can
 * be pressed and which counts and costs it shows. In the tutorial, the same pass completes a step
 * and points the guide at the skill to learn.
 */
using Anchors = VIDA.EventDialogBubble.Anchors;

namespace VIDA;

/// <summary>The skills of the ability that the player chose.</summary>
public class UnitAbilitySkillList : Component
{
    public ListItemEvents? ItemTemplate;
    public ScrollView? ScrollViewRect;
    public SelectSkillEvent? OnSelectSkill;

    private readonly List<ListItemEvents> mItems = [];
    private Unit? mUnit;
    private bool isCommandTutorial;

    public delegate void SelectSkillEvent(SkillData skill);

    /// <summary>
    /// Keeps the unit for later calls of the other Refresh, which has none of its own and would
    /// otherwise build rows without counts or costs.
    /// </summary>
    public void Refresh(Unit unit)
    {
        mUnit = unit;
        Refresh();
    }

    /// <summary>Lists the skills of the ability that is bound to this window.</summary>
    public void Refresh()
    {
        // Cleared before the checks, so a missing template or ability leaves an empty list and not
        // the rows of the last ability.
        DestroyItems();
        if (!ItemTemplate)
        {
            DebugUtility.LogError("ItemTemplate が未設定です。");
            return;
        }
        if (DataSource.FindDataOfClass<AbilityData>(GameObject, null) is not { } ability)
        {
            DebugUtility.LogWarning("AbilityData を参照できません。");
            return;
        }
        // Sets isCommandTutorial, which the end of this method and SelectSkill both rely on.
        BeginTutorialStep();
        if (ScrollViewRect) ScrollViewRect!.NormalizedPosition = new(0.5f, 1);
        GameParameter.UpdateAll(GameObject);
        foreach (var skill in SkillsOf(ability)) mItems.Add(CreateItem(skill));
        if (isCommandTutorial) PointAtLesson();
    }

    public void DestroyItems()
    {
        GameUtility.DestroyGameObjects(mItems);
        mItems.Clear();
    }

    /// <summary>
    /// Gives null for an index outside the present rows. Rows are replaced at each Refresh, so the
    /// result should not be kept across one.
    /// </summary>
    public RectTransform? GetSkillObjectTransform(int index) =>
        index >= 0 && index < mItems.Count ? mItems[index].Transform as RectTransform : null;

    public void SelectSkill(SkillData? skill)
    {
        if (skill is not null) OnSelectSkill?.Invoke(skill);
        // Opening the list has completed one step already; choosing a skill completes another.
        if (isCommandTutorial) GameManager.Instance.CompleteTutorialStep();
    }

    protected override void Start() => GameUtility.SetGameObjectActive(ItemTemplate, false);

    /// <summary>The ability's own skills, then those that come with them.</summary>
    internal static List<SkillData> SkillsOf(AbilityData ability)
    {
        var own = ability.Skills ?? [];
        List<SkillData> skills = [.. own];
        // A PvP ability gets the added skills only in a multi versus or rank match. Without a
        // running battle it lists just its own.
        if (ability.IsPvp && SceneBattle.Instance.OrNull()?.Battle is not ({ IsMultiVersus: true } or { IsRankMatch: true })) return skills;
        foreach (var carrier in own)
        {
            if (carrier.SkillAdditional is not { Skill: { } param, IsHide: false }) continue;
            // Compared with the own skills and with those added so far, so two carriers of the
            // same extra skill yield one row, at the rank of the first carrier.
            if (skills.Exists(s => s.SkillParam.iname == param.iname)) continue;
            var added = new SkillData();
            added.Setup(param.iname, carrier.Rank, carrier.GetRankCap());
            skills.Add(added);
        }
        return skills;
    }

    private ListItemEvents CreateItem(SkillData skill)
    {
        // The template is switched off in Start, so the copy has to be activated by itself.
        var item = Objects.Copy(ItemTemplate!, ItemTemplate!.Transform.Parent);
        var o = item.GameObject;
        DataSource.Bind(o, skill);
        DataSource.Bind(o, mUnit);
        o.SetActive(true);
        item.OnSelect = row => SelectSkill(DataSource.FindDataOfClass<SkillData>(row, null));
        if (mUnit is null) return item;
        if (item.InChildren<Selectable>(inactive: true) is { } control)
            control.Interactable = mUnit.CheckEnableUseSkill(skill) && mUnit.IsUseSkillCollabo(skill, true);
        if (item.Get<UnitAbilitySkillListItem>() is { } shown)
        {
            // A skill with no entry in the unit's table of use counts is shown as unlimited.
            shown.SetSkillCount(mUnit.GetSkillUseCount(skill), mUnit.GetSkillUseCountMax(skill), !mUnit.GetSkillUseCount().ContainsKey(skill));
            shown.SetCastSpeed(skill.CastSpeed);
            // The cost less the gems at hand: a cost of 30 with 20 gems tells 10 missing, while
            // zero or less hides the notice.
            shown.TellMissing(mUnit.GetSkillUsedCost(skill) - mUnit.Gems);
        }
        return item;
    }

    // The guide's first battle teaches two skills, one after the other.
    private void PointAtLesson()
    {
        foreach (var (taught, text, anchor) in new[] { ("SK_SEI_SWORD_CRASH", "ulmy_tut_0.005", Anchors.TopLeft), ("SK_SEI_SHINING_CROSS_TUTORIAL", "ulmy_tut_0.009", Anchors.BottomLeft) })
        {
            // Lessons whose skill isn't in this list are passed over, so the guide points only at
            // rows that exist.
            var row = mItems.Find(item => DataSource.FindDataOfClass<SkillData>(item.GameObject, null)?.SkillID == taught);
            if (!row || UlmyHighlightObject.Instance(create: true) is not { } guide) continue;
            guide.highlightedObject = row!.GameObject;
            guide.Highlight(null, text, null, anchor, portrait: true, interactable: false, small: false);
        }
    }

    private void BeginTutorialStep()
    {
        var hub = GameManager.Instance;
        isCommandTutorial = hub.IsTutorial && hub.GetNextTutorialStep() is "ShowAbilityCommand" or "ShowMACommand";
        if (isCommandTutorial) hub.CompleteTutorialStep();
    }
}
