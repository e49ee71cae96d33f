/*
 * Fills a list with rows for a unit's abilities, copied from templates. DisplaySlots draws the
 * current job's slots, while DisplaySlotType, and DisplayAll through it, draw what is learnt and
 * then what is still to come. Each starts by clearing the rows, so one display replaces the other.
 * Taps go to the callbacks that the owner has set or to the detail window, which OpenDetail
 * prepares through GlobalVars.
 */
namespace VIDA;

/// <summary>A unit's abilities as rows: those in the slots of its job, or all that it has learnt and those that are still to come.</summary>
public class UnitAbilityList : Component
{
    public UnitAbilityListItemEvents Item_Normal;

    /// <summary>For an ability that isn't learnt yet.</summary>
    public UnitAbilityListItemEvents Item_Locked;

    /// <summary>For an empty slot, and for an ability that goes into another kind of slot.</summary>
    public UnitAbilityListItemEvents Item_Empty, Item_SlotMismatch;

    /// <summary>For what stays in its slot: the job's own ability, and the unit's.</summary>
    public UnitAbilityListItemEvents Item_Fixed;
    public bool ShowMasterAbilities, ShowLockedJobAbilities;
    public GameObject? EnableIfJobLock;

    /// <summary>
    /// Looked up at the tap. While it is null, a learnt row opens the detail window instead.
    /// </summary>
    public Action<AbilityData>? OnAbilitySelect { get; set; }
    /// <summary>
    /// Looked up while a row is built, so it has to be set before the list is displayed; otherwise
    /// the rows get no rank-up button.
    /// </summary>
    public Action<AbilityData, UnitAbilityListItemEvents>? OnAbilityRankUp { get; set; }
    public Action<AbilityData>? OnAbilityRankUpExec { get; set; }
    public Action<int>? OnSlotSelect { get; set; }

    /// <summary>Where ranks are taken that the list leads to, if not on the unit's own screen.</summary>
    public IAbilityScreen? Screen { get; set; }

    /// <summary>No learnt ability is listed.</summary>
    public bool IsEmpty { get; private set; }

    /// <summary>
    /// The invariant upper case keeps the text key the same in every culture; Turkish rules, for
    /// one, would turn an i into a dotted capital.
    /// </summary>
    public static string NameOf(EAbilitySlot slot) => LocalizedText.Get("sys.UE_ABILITY_" + slot.ToString().ToUpperInvariant());

    public void DisplaySlots(UnitData unit)
    {
        // Rows with the empty, fixed or mismatch look are added through Item_Normal as well, so
        // these two are the ones to clear.
        Item_Normal.ClearCopies();
        Item_Locked.ClearCopies();
        bool isLearnt = unit.CurrentJob is { IsActivated: true };
        EnableIfJobLock.OrNull()?.SetActive(!isLearnt);
        // Without an activated job no row is drawn, not even the one for the unit's own ability.
        if (!isLearnt) return;
        // An empty slot comes as null and still gets a row. The index has to stay the slot's
        // number, because it picks the slot's kind and is what OnSlotSelect receives.
        foreach (var (slot, set) in unit.CreateEquipAbilitys().Index())
        {
            string kind = NameOf(JobData.ABILITY_SLOT_TYPES[slot]);
            var ability = set?.DerivedAbility ?? set;
            // The first slot holds the job's own ability, whether or not other jobs may borrow that.
            bool isFixed = ability?.Param is { } own && (own.is_fixed || slot == 0);
            Item_Normal.AddCopy(item =>
            {
                item.GameObject.Name = $"Slot {slot + 1}";
                item.Row.Show(ability?.Param is { } param ? AssetPath.AbilityIcon(param) : null, ability?.AbilityName ?? LocalizedText.Get("sys.UE_ABILITY_EMPTY"), kind);
                item.Row.OnClick(isFixed ? () => OpenDetail(unit, ability!.Param!, ability) : () => OnSlotSelect?.Invoke(slot));
                // The call depends on the ability that is set in the slot, while the window opens
                // on what that has turned into.
                if (set is not null && Screen.OrNull()?.CurrentUnit == unit) item.ShowCall(set, () => OpenDetail(unit, ability!.Param!, ability));
            }, look: ability?.Param is null ? Item_Empty : isFixed ? Item_Fixed : null);
        }
        var taught = unit.MasterAbility is { Param: not null } master ? master.DerivedAbility ?? master : null;
        // The shared ability gets this row only if the unit has no master ability and at least one
        // skill is shared.
        var talent = taught ?? (unit.CollaboAbility is { Skills.Count: > 0 } shared ? shared : null);
        if (talent?.Param is not { } known) return;
        Item_Normal.AddCopy(item =>
        {
            item.Row.Show(AssetPath.AbilityIcon(known), known.name, LocalizedText.Get("sys.UE_ABILITY_OWN"));
            item.Row.OnClick(() => OpenDetail(unit, known, talent));
        }, look: Item_Fixed);
    }

    public void DisplayAll(UnitData unit) => DisplaySlotType(unit, null, false);

    /// <param name="slot">Only abilities for this kind of slot.</param>
    /// <param name="hideEquipped">For choosing: without those that are set already or can't be moved.</param>
    public void DisplaySlotType(UnitData unit, EAbilitySlot? slot, bool hideEquipped)
    {
        Item_Normal.ClearCopies();
        Item_Locked.ClearCopies();
        // A derived ability is judged by its base when master abilities are left out, as the two
        // may have different IDs. With hideEquipped the unit needs a current job, whose slots are
        // searched.
        var learnt = unit.GetAllLearnedAbilities(hideEquipped).FindAll(ability =>
            ability.Param is { } param && ability != unit.MapEffectAbility
            && (ShowMasterAbilities || !IsMasterAbility(unit, ability.DeriveBaseAbility ?? ability))
            && !(hideEquipped && (param.is_fixed || unit.CurrentJob!.AbilitySlots.Contains(ability.UniqueID))));
        // Without a wanted slot each ability is compared with its own kind, so all of them fit and
        // no mismatch rows follow.
        var fitting = learnt.FindAll(ability => (slot ?? ability.Param!.slot) == ability.Param!.slot);
        // Mismatch rows don't count, so the list can be empty in this sense and still show some.
        IsEmpty = fitting.Count == 0;
        foreach (var ability in fitting) AddLearnt(unit, ability);
        foreach (var ability in learnt.Except(fitting))
        {
            Item_Normal.AddCopy(item =>
            {
                item.Row.Show(AssetPath.AbilityIcon(ability.Param!), ability.AbilityName, ForOther(ability.Param!));
                item.Row.OnClick(() => OpenDetail(unit, ability.Param!, ability));
            }, look: Item_SlotMismatch);
        }
        // False sorts before true, so lessons that fit the slot come first. The sort is stable and
        // keeps the order of jobs and ranks within both groups.
        foreach (var (param, job, rank) in StillToLearn(unit).OrderBy(lesson => IsForOther(lesson.Ability)))
        {
            Item_Locked.AddCopy(item =>
            {
                string source = LocalizedText.Get("sys.ABILITY_UNLOCK_RANK", job.Name, rank);
                item.Row.Show(AssetPath.AbilityIcon(param), param.name, IsForOther(param) ? $"{ForOther(param)} · {source}" : source);
                item.Row.OnClick(() => OpenDetail(unit, param, null));
            });
        }
        if (!ShowMasterAbilities) return;
        foreach (var (param, conditions) in StillToFind(unit))
        {
            Item_Locked.AddCopy(item =>
            {
                item.Row.Show(AssetPath.AbilityIcon(param), param.name, conditions);
                item.Row.OnClick(() => OpenDetail(unit, param, null));
            });
        }

        bool IsForOther(AbilityParam ability) => slot is { } wanted && ability.slot != wanted;

        static string ForOther(AbilityParam ability) => LocalizedText.Get("sys.UE_ABILITY_OTHER_SLOT", NameOf(ability.slot));
    }

    private static bool IsMasterAbility(UnitData unit, AbilityData ability) => ability.AbilityID == unit.UnitParam.ability
        || unit.IsQuestClearUnlocked(ability.AbilityID, QuestClearUnlockUnitDataParam.EUnlockTypes.MasterAbility)
        || unit.TobiraMasterAbilitys.Concat(unit.TruthEquipmentData?.LearnedAbility ?? []).Any(other => other.AbilityID == ability.AbilityID);

    /// <summary>What the unit can't learn any more: what it knows, and what an ability from behind a door has taken the place of.</summary>
    private static HashSet<string?> NotToLearn(UnitData unit) => [.. unit.GetAllLearnedAbilities(false).Select(static ability => ability.AbilityID), .. TobiraUtility.GetOverwrittenAbilitys(unit)];

    /// <summary>
    /// Looks at the ranks above the job's present one: at rank 3 with a cap of 5, those are 4 and
    /// 5. A job at rank 0 starts at 1, where its fixed ability is put before the others. The array
    /// of one element lets the set of past abilities be built once for the whole query.
    /// </summary>
    private IEnumerable<(AbilityParam Ability, JobData Job, int Rank)> StillToLearn(UnitData unit) =>
        from past in new[] { NotToLearn(unit) }
        from job in unit.Jobs ?? []
        where job.IsActivated || ShowLockedJobAbilities
        from rank in Enumerable.Range(1, JobParam.GetJobRankCap(unit.UnitParam.raremax)).Skip(job.Rank)
        from iname in (job.GetLearningAbilitys(rank) ?? []).Prepend(rank == 1 ? job.Param.fixed_ability : null)
        where !string.IsNullOrEmpty(iname) && !past.Contains(iname)
        select (GameManager.Instance.MasterParam.GetAbilityParam(iname)!, job, rank);

    /// <summary>The unit's own abilities that quests will bring.</summary>
    private static IEnumerable<(AbilityParam Ability, string Conditions)> StillToFind(UnitData unit)
    {
        var (master, past) = (GameManager.Instance.MasterParam, NotToLearn(unit));
        // The ability named by the unit's own data comes first, with its quest's name as the
        // condition, or blank text if that quest isn't found.
        if (unit.UnitParam is { ability.Length: > 0 } own && !past.Contains(own.ability))
            yield return (master.GetAbilityParam(own.ability)!, GameManager.Instance.FindQuest(own.ma_quest)?.name ?? "");
        foreach (var unlock in master.GetAllUnlockUnitDatas())
        {
            // Left out are entries that the unit has unlocked and those whose ability a later
            // unlock has replaced, which shows as its old_id. A unit without any unlocked list
            // passes this test.
            if (unlock is { add: true, type: QuestClearUnlockUnitDataParam.EUnlockTypes.MasterAbility } && unlock.uid == unit.UnitID
                && unit.QuestUnlockedAbilitys?.Exists(other => other.iname == unlock.iname || other.old_id == unlock.new_id) != true && !past.Contains(unlock.new_id))
                yield return (master.GetAbilityParam(unlock.new_id)!, unlock.Conditions);
        }
    }

    /// <summary>
    /// A derived ability gets no rank-up action, so its row shows no button. The release callback
    /// is looked up only when it runs.
    /// </summary>
    private void AddLearnt(UnitData unit, AbilityData ability) => Item_Normal.AddCopy(item =>
    {
        item.Show(ability, OnAbilityRankUp is { } raise && !ability.IsDerivedAbility ? () => raise(ability, item) : null, () => OnAbilityRankUpExec?.Invoke(ability));
        item.Row.OnClick(() =>
        {
            if (OnAbilitySelect != null) OnAbilitySelect(ability);
            else OpenDetail(unit, ability.Param!, ability);
        });
    });

    /// <summary>
    /// An ability that isn't learnt is stored with the unique ID 0, and the window then offers no
    /// rank-up. The list's own Screen goes before the unit screen as the place where ranks are
    /// taken.
    /// </summary>
    private void OpenDetail(UnitData unit, AbilityParam param, AbilityData? ability)
    {
        GlobalVars.SelectedAbilityID.Set(param.iname);
        GlobalVars.SelectedAbilityUniqueID.Set(ability?.UniqueID ?? 0);
        Popup.Open<AbilityDetailWindow>(GameSettings.Instance.Dialog_AbilityDetail, this)?.Refresh(param, unit, ability, Screen.OrNull() ?? UnitEnhanceV3.Instance.OrNull());
    }
}
