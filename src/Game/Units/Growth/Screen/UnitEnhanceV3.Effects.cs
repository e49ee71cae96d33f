/*
 * Plays the popups, voice lines and reactions that follow a gain made in another window, such as
 * an opened or raised door, a rune or raised equipment. The effects that compare keep the old
 * unit, have the data rebuilt, and show the difference between the two. Most of the work runs as
 * coroutines that wait for one popup before the next, then fire a pin to report that the show is
 * over. A rune gets only a reaction and a voice line, without a popup.
 */
using System.Collections;

namespace VIDA;

// How the screen celebrates what the unit has gained in other windows, and what its growth lets it use.
public partial class UnitEnhanceV3
{
    public const string PREFAB_PATH_TOBIRA_OPEN = "UI/TobiraOpenEffect", PREFAB_PATH_TOBIRA_LEVELUP = "UI/TobiraEnhanceEffect";
    public const string PREFAB_PATH_TOBIRA_LEVEL_MAX = "UI/TobiraEnhanceEffectMax", PREFAB_PATH_TRUTH_EQUIPMENT_LVUP = "UI/UnitUniqueEquipmentLevelup";
    public const string PREFAB_PATH_UNITDATA_UNLOCK_POPUP = "UI/QuestClearUnlockPopup";

    /// <summary>What the unit says to an open door, to one that opens further, and to one that is wide open.</summary>
    public string mVO_TobiraOpenCueID = "", mVO_TobiraEnhanceCueID = "", mVO_TobiraMaxCueID = "";

    public IEnumerator PlayTobiraOpenEffect(TobiraParam.Category door)
    {
        // Must be taken before the rebuild, which puts a new object behind Unit. Taken after it,
        // both level caps would be the same and no status change would be found.
        var before = Unit;
        RebuildUnitData();
        yield return Present<GrowthBanner>(PREFAB_PATH_TOBIRA_OPEN, banner => banner.Show($"{before.GetLevelCap()}", $"{Unit.GetLevelCap()}",
            [LocalizedText.Get("sys.TOBIRA_OPENED", TobiraParam.GetCategoryName(door)), .. StatusChanges(before)]), mVO_TobiraOpenCueID);
        Fire(PIN_OUT_TOBIRA_OPEN_SHOWN);
    }

    /// <param name="isMaxItemUsed">A key has opened this door and all others as wide as they go.</param>
    public IEnumerator PlayTobiraLevelupEffect(TobiraParam.Category door, bool isMaxItemUsed)
    {
        var before = Unit;
        RebuildUnitData();
        // A key skips the banner for a single level and goes straight to the closing popup, as it
        // may have widened several doors.
        if (!isMaxItemUsed)
        {
            var now = Unit.GetTobiraData(door)!;
            yield return Present<GrowthBanner>(PREFAB_PATH_TOBIRA_LEVELUP, banner => banner.Show($"{before.GetTobiraData(door)?.ViewLv}", $"{now.ViewLv}", [TobiraParam.GetCategoryName(door), .. StatusChanges(before)]),
                now.IsMaxLv ? mVO_TobiraMaxCueID : mVO_TobiraEnhanceCueID);
            // A door that can still go further ends here with its own pin. Only a door at its
            // highest level, or a key, goes on to the closing popup.
            if (!now.IsMaxLv)
            {
                Fire(PIN_OUT_TOBIRA_ENHANCE_SHOWN);
                yield break;
            }
        }
        // Keeps the doors that are at their highest level now and were not before. If door A was
        // already there and a key raised B and C, the popup lists the bonuses of B and C only.
        // Without a key it is just the door that was raised.
        var widened = isMaxItemUsed ? Enum.GetValues<TobiraParam.Category>()
            .Where(other => Unit.GetTobiraData(other) is { IsMaxLv: true } && before.GetTobiraData(other) is not { IsMaxLv: true }) : [door];
        yield return PlayTobiraLevelupMaxEffect(door, [.. widened.SelectMany(other => TobiraUtility.BonusOf(Unit, other)).Select(static bonus => bonus.Title)], isMaxItemUsed);
        BondData.CheckNewOpenBondGroup(Unit);
    }

    /// <summary>A unit has put on a rune. The screen lies behind its runes.</summary>
    public void PlayRuneEquipmentEffect(UnitData unit)
    {
        // The rune may have gone to a unit other than the one on show, and then nothing here has
        // changed.
        if (unit.UniqueID != mCurrentUnitID) return;
        RebuildUnitData();
        PlayReaction();
        PlayUnitVoice(mVO_TobiraOpenCueID);
    }

    /// <summary>Shows what has become of the unit now that its own equipment was raised.</summary>
    public void OnTruthEquipmentLvup() => Run(PlayTruthEquipmentLvupEffect());

    /// <summary>
    /// Compares by ability ID, since the two units hold separate data objects. If the unit knew 1
    /// and 2 and now knows 1, 2 and 3, the result is 3 alone.
    /// </summary>
    public static List<AbilityData> GetNewAbilities(UnitData before, UnitData now) =>
        [.. now.GetAllLearnedAbilities(false, true).ExceptBy(before.GetAllLearnedAbilities(false, true).Select(static ability => ability.AbilityID), static ability => ability.AbilityID)];

    private IEnumerator PlayTobiraLevelupMaxEffect(TobiraParam.Category door, string[] finds, bool isMaxItemUsed)
    {
        // A door without bonuses brings no popup unless a key was used, but the pin below fires
        // either way, so whoever waits for it can go on.
        if (finds.Length > 0 || isMaxItemUsed)
        {
            yield return Present<UnitTobiraLearnAbilityPopup>(PREFAB_PATH_TOBIRA_LEVEL_MAX, window =>
            {
                // After a key the finds can come from several doors, so they are passed as a plain
                // list. Otherwise the window reads the one door's own data.
                if (isMaxItemUsed) window.SetupNonDesc(finds);
                else window.Setup(Unit, Master.GetTobiraParam(Unit.UnitID, door)!);
            }, isMaxItemUsed ? mVO_TobiraMaxCueID : "");
        }
        Fire(PIN_OUT_TOBIRA_MAX_SHOWN);
    }

    private IEnumerator PlayTruthEquipmentLvupEffect()
    {
        var before = Unit;
        BeginStatusChangeCheck();
        SetUnitDirty();
        ShowGrowth();
        PlayReaction();
        yield return PlayStatusChangeEffect(before, Unit);
        yield return PlayNewAbilityLearning(before, Unit);
        Fire(PIN_OUT_TRUTH_EQUIPMENT_SHOWN);
    }

    private IEnumerator PlayStatusChangeEffect(UnitData before, UnitData now) =>
        Present<UnitJobMasterWindow>(PREFAB_PATH_TRUTH_EQUIPMENT_LVUP, window => window.Refresh(before.Status, now.Status), mVO_TobiraMaxCueID);

    private IEnumerator PlayNewAbilityLearning(UnitData before, UnitData now)
    {
        var learnt = GetNewAbilities(before, now);
        // Without a new ability there is nothing to wait for, and the caller goes on to its pin.
        if (learnt.Count > 0) yield return Present<UnitLearnAbilityWindow>(Prefab_NewAbilityList, window => window.Refresh(learnt), "chara_0023");
    }

    /// <summary>Tells what a quest has taught the unit and only its growth still kept from it.</summary>
    private IEnumerator ShowUnlockSkillEffect(UnitData before)
    {
        if (OwnedUnit is not { } unit) yield break;
        List<QuestClearUnlockUnitDataParam> known = [.. before.QuestUnlockedAbilitys ?? [], .. before.QuestUnlockedSkills ?? []];
        if (before.QuestUnlockedLeaderSkill is { } lead) known.Add(lead);
        // Keeps lessons that depend on quests and are newly unlocked, and drops those whose quest
        // condition matches one already known before. What remains was held back by growth alone.
        var news = Array.FindAll(unit.UnlockedSkillDiff(before.UnlockedSkillIds()), lesson => lesson.qids is { Length: > 0 } && !known.Exists(lesson.IsSameNeedClearQuestCond));
        // Once the scene is changing the popup is left out, as it would open over a screen on its
        // way out.
        if (news.Length > 0 && !mSceneChanging) yield return QuestClearUnlockPopup.Tell(AssetManager.Load<GameObject>(PREFAB_PATH_UNITDATA_UNLOCK_POPUP), unit, news);
    }

    private IEnumerable<string> StatusChanges(UnitData before) => StatusListItem.Changes(before.Status, Unit.Status);

    private static void SpawnEffect(GameObject? effect, Transform place)
    {
        if (effect) Objects.Copy(effect!, place).SetActive(true);
    }
}
