/*
 * Builds the detail panel for one unit out of template rows. Awake takes the battle from the
 * scene, sets up the places for leader skills and shows the unit selected on the target plate;
 * later calls to Refresh show another unit. Refresh rebuilds each list in turn: Clear hides the
 * templates and removes old rows, then Add copies a template for each new row. Only then can it
 * tell which lists are empty, update the bound parameters and raise its event. The static instance
 * is held from OnEnable to OnDisable.
 */
namespace VIDA;

/// <summary>Tells all about one unit of the battle: its values now and by themselves, what it withstands, and what holds for it.</summary>
public partial class BattleUnitDetail : Component
{
    private const string RefreshEvent = "BATTLE_UNIT_DETAIL_REFRESH";

    // Short tags take one place of the grid, longer ones two.
    private const int TAG_BOUNDARY_LEN = 4;
    private const int TAG_ENTRY_GRID_BASE = 1;
    private const int TAG_ENTRY_GRID_WIDE = 2;
    private const int TAG_ENTRY_GRID_MAX = 11;

    private static BattleUnitDetail? mInstance;

    public GameObject? GoStatusParent;
    public BattleUnitDetailStatus? StatusBaseItem;
    public BattleUnitDetailStatus? StatusBaseHpItem;
    public GameObject? GoElementParent;
    public BattleUnitDetailElement? ElementBaseItem;
    public GameObject? GoTagParent;
    public BattleUnitDetailTag? TagBaseItem;
    public BattleUnitDetailTag? TagBaseWideItem;
    public GameObject? GoCondParent;
    public BattleUnitDetailCond? CondBaseItem;

    /// <summary>Shown in place of an empty list.</summary>
    public GameObject? NoConds, NoAtkDetails, NoLeaderSkill;

    private BattleCore? mBc;

    /// <summary>The one on the screen, if any.</summary>
    public static BattleUnitDetail? Instance => mInstance.OrNull();

    /// <summary>
    /// Does nothing without a unit, or if Awake found no battle. Otherwise everything is rebuilt,
    /// so nothing of the unit shown before remains.
    /// </summary>
    public void Refresh(Unit? unit)
    {
        if (unit is null || mBc is null) return;
        DataSource.Clear(GameObject);
        DataSource.Bind(GameObject, unit);
        RefreshLeaderSkills(unit);
        RefreshStatus(unit);
        RefreshElements(unit);
        RefreshTags(unit);
        RefreshAtkDetails(unit);
        RefreshConds(unit);
        // Must come after the rows are made. The search doesn't ask for inactive children, so it
        // counts on Clear having hidden the templates and Add having shown the rows. A missing
        // parent keeps the notice hidden.
        GameUtility.SetGameObjectActive(NoConds, GoCondParent && GoCondParent!.InChildren<BattleUnitDetailCond>() is null);
        GameUtility.SetGameObjectActive(NoAtkDetails, GoAtkDetailParent && GoAtkDetailParent!.InChildren<BattleUnitDetailAtkDetail>() is null);
        // A place that is missing counts as empty, so the notice appears when no place holds a
        // skill.
        GameUtility.SetGameObjectActive(NoLeaderSkill, Array.TrueForAll((GameObject?[])[GoLeaderSkill, GoLeader2Skill, GoFriendSkill],
            static skill => !skill || DataSource.FindDataOfClass<SkillData>(skill!, null) is null));
        GameParameter.UpdateAll(GameObject);
        // Raised last, so that listeners find the panel complete.
        GlobalEvent.Invoke(RefreshEvent, this);
    }

    protected override void Awake()
    {
        // Needs a running battle and the plate with the selected unit. If either is missing, mBc
        // stays null and later calls to Refresh do nothing.
        if (SceneBattle.Instance.OrNull() is not { Battle: { } battle } scene || scene.BattleUI.OrNull()?.TargetSub.OrNull() is not { } plate) return;
        mBc = battle;
        ShowLeaderSkills(battle);
        Refresh(plate.SelectedUnit);
    }

    protected override void OnEnable()
    {
        // The first panel enabled keeps the place while it lives; a second one doesn't push it
        // out.
        if (!mInstance) mInstance = this;
    }

    protected override void OnDisable()
    {
        // Only the panel that holds the place gives it up, so disabling another one changes
        // nothing.
        if (mInstance == this) mInstance = null;
    }

    /// <summary>Hides the templates of a list and removes the rows that were made of them.</summary>
    private static bool Clear(GameObject? parent, params Component?[] templates)
    {
        // One missing part is enough to give up the list. Callers stop on false, which is why Add
        // can take parent and template as present.
        if (!parent || !Array.TrueForAll(templates, static template => template)) return false;
        foreach (var template in templates) template!.GameObject.SetActive(false);
        // The templates may be children of the same parent, so they are named as exceptions and
        // stay for the next refresh.
        GameUtility.DestroyChildGameObjects(parent, [.. templates.Select(static template => template!.GameObject)]);
        return true;
    }

    private static void Add<T>(GameObject? parent, T? template, Action<T> fill) where T : Component
    {
        // The template is hidden by now, so the row is filled first and shown after that.
        var row = Objects.Copy(template!, parent!.Transform);
        fill(row);
        row.GameObject.SetActive(true);
    }

    private void RefreshStatus(Unit unit)
    {
        if (!Clear(GoStatusParent, StatusBaseItem, StatusBaseHpItem)) return;
        // The unit's own values come from its data, and the ones to compare with them from its
        // current status in battle.
        var (own, now) = (unit.UnitData.Status.param, unit.CurrentStatus.param);
        // HP and MP are shown as maximums, not as what is left of them.
        long hp = unit.GetMaximumHP();
        int mp = unit.MaximumStatus.param.mp;
        (long Value, long Own)[] rows =
        [
            (hp, unit.GetBaseHP()), (mp, own.mp), (now.atk, own.atk), (now.def, own.def), (now.mag, own.mag), (now.mnd, own.mnd),
            (now.dex, own.dex), (now.spd, own.spd), (now.cri, own.cri), (now.luk, own.luk), (unit.GetCombination(), unit.GetCombination()),
            (now.mov, own.mov), (now.jmp, own.jmp),
        ];
        // The index is also the eBudStat, so the rows above must keep that enum's order. Attack of
        // 120 with 100 of its own gives value 120 and difference 20; combination is compared with
        // itself and so never differs.
        for (int i = 0; i < rows.Length; i++)
        {
            var (value, plain) = rows[i];
            // The lambda reads the loop variable, which is right only because Add calls it at
            // once.
            Add(GoStatusParent, i == 0 ? StatusBaseHpItem : StatusBaseItem, row => row.SetStatus((BattleUnitDetailStatus.eBudStat)i, value, value - plain));
        }
    }

    private void RefreshElements(Unit unit)
    {
        if (!Clear(GoElementParent, ElementBaseItem)) return;
        var now = unit.CurrentStatus;
        for (var element = EElement.Fire; element <= EElement.Dark; element++)
        {
            // Adds the resistance and the matching defence bonus. The bonus is found by distance
            // from Fire, so those members must follow one another in the order of the elements.
            int resist = now.element_resist[element] + now[BattleBonus.UnitDefenseFire + (element - EElement.Fire)];
            Add(GoElementParent, ElementBaseItem, row => row.SetElement(element, ExchgBudFluct(resist, eFluctChk.ELEMENT)));
        }
    }

    private void RefreshTags(Unit unit)
    {
        if (!Clear(GoTagParent, TagBaseItem, TagBaseWideItem)) return;
        // Counts places of the grid, not tags. Five wide tags take 10 and a short one fits as the
        // 11th, but a sixth wide one would make 12.
        int taken = 0;
        foreach (string tag in unit.GetTags())
        {
            string text = LocalizedText.Get("LocalizedUnitTag." + tag);
            // The translated text is measured, so width depends on the language: 4 characters are
            // short, 5 are wide.
            bool wide = text.Length > TAG_BOUNDARY_LEN;
            taken += wide ? TAG_ENTRY_GRID_WIDE : TAG_ENTRY_GRID_BASE;
            // Stops at the first tag that doesn't fit, even if a shorter one comes later.
            if (taken > TAG_ENTRY_GRID_MAX) break;
            Add(GoTagParent, wide ? TagBaseWideItem : TagBaseItem, row => row.SetTag(text));
        }
    }

    /// <summary>
    /// Lists shields first, one row each, then targeting, protection and guarding, and last the
    /// conditions in the order of their enum.
    /// </summary>
    private void RefreshConds(Unit unit)
    {
        if (!Clear(GoCondParent, CondBaseItem)) return;
        foreach (var shield in unit.Shields) Show(row => row.SetCondShield(shield.shieldType, shield.hp));
        if (unit.IsFtgtTargetValid()) Show(static row => row.SetCondForcedTargeting());
        if (unit.IsFtgtFromValid()) Show(static row => row.SetCondBeForcedTargeted());
        if (unit.Protects.Count > 0) Show(static row => row.SetCondProtect());
        if (unit.Guards.Count > 0) Show(static row => row.SetCondGuard());
        foreach (var condition in Enum.GetValues<EUnitCondition>())
        {
            if (!unit.IsUnitCondition(condition)) continue;
            var all = unit.CondAttachments.FindAll(cond => cond.Condition == condition);
            // Every bomb has its own countdown and so its own row. Slip is summed into one row,
            // and other conditions pass null to show just their name.
            if (condition == EUnitCondition.Bomb) all.ForEach(bomb => Show(row => row.SetCond(condition, bomb)));
            else Show(row => row.SetCond(condition, condition == EUnitCondition.Slip ? Sum(all) : null));
        }

        void Show(Action<BattleUnitDetailCond> fill) => Add(GoCondParent, CondBaseItem, fill);

        static CondAttachment? Sum(List<CondAttachment> slips)
        {
            // A condition can hold without an attachment; null then makes the row show the plain
            // name.
            if (slips.Count == 0) return null;
            // Sums in a new object, so that the unit's own attachment keeps its damage. Slips of
            // 30 and 50 give a copy of the first with Damage 80.
            var sum = new CondAttachment(slips[0].Param);
            slips[0].CopyTo(sum);
            sum.Damage = slips.Sum(static slip => slip.Damage);
            return sum;
        }
    }
}
