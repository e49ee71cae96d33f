/*
 * Fills the table entries for units, whether owned or known only from master data. AddUnits
 * registers them through small local helpers: Unit and those built on it look for a UnitData,
 * Master for a UnitParam, and both put back the author's default when there is none. Awakening,
 * the marks on a guest's gauge and the sorted value have methods of their own below. The sorted
 * value and the two sort marks depend on the player's display settings, read through IsSortedBy.
 */
using static VIDA.ParameterTypes;

namespace VIDA;

// Owned units, and what the master data says of units.
public partial class GameParameter
{
    /// <summary>
    /// MostLevels is the full length of the level slider, whatever the unit's own cap;
    /// LevelsInGroup is how many awakenings one widget draws.
    /// </summary>
    private const int MostLevels = 99, LevelsInGroup = 5;

    private static void AddUnits(ValueTable t)
    {
        // The slider runs to 99, so a unit at level 50 with a cap of 60 fills 50 of 99.
        Unit(UNIT_LEVEL, static (p, unit) => p.SetGauge(unit.CalcLevel(), MostLevels));
        Number(UNIT_LEVELMAX, static unit => unit.GetLevelCap());
        Number(UNIT_CAPPEDLEVELMAX, static unit => unit.GetLevelCap());
        Number(UNIT_ATK, static unit => unit.Status.param.atk);
        Number(UNIT_MAG, static unit => unit.Status.param.mag);
        Number(UNIT_DEF, static unit => unit.Status.param.def);
        Number(UNIT_MND, static unit => unit.Status.param.mnd);
        Number(UNIT_SPEED, static unit => unit.Status.param.spd);
        Number(UNIT_LUCK, static unit => unit.Status.param.luk);
        Number(UNIT_CRIT, static unit => unit.Status.param.cri);
        Number(UNIT_REGEN, static unit => unit.Status.param.rec);
        Number(UNIT_DEX, static unit => unit.Status.param.dex);
        Number(UNIT_COMBINATION, static unit => unit.GetCombination());
        Number(UNIT_EXPMAX, static unit => ExpOfLevel(unit));
        Number(UNIT_EXPTOGO, static unit => unit.GetNextExp());
        Unit(UNIT_EXP, static (p, unit) => p.SetGauge(unit.GetExp(), ExpOfLevel(unit)));
        Number(UNIT_KAKERA_MAX, static unit => unit.GetAwakeNeedPieces());
        // Below the awakening cap the gauge runs to the pieces needed next, such as 12 of 40. At
        // the cap nothing more is needed, so the pieces are measured against themselves and 12
        // reads as 12 of 12.
        Unit(UNIT_KAKERA_NUM, static (p, unit) =>
            p.SetGauge(unit.GetPieces(), unit.AwakeLv < unit.GetAwakeLevelCap() ? unit.GetAwakeNeedPieces() : unit.GetPieces()));
        Unit(UNIT_RARITY, static (p, unit) => p.ShowRarity(unit));
        // An owned unit comes before master data. The cast to object lets one entry find either
        // type, and the cast in the second lambda holds because the finder returns only these two.
        t.Add(UNIT_ELEMENT, static p => p.GetUnitData() ?? (object?)p.GetUnitParam(), static (p, unit) =>
            p.SetState("element", unit is UnitData owned ? (int)owned.Element : (int)((UnitParam)unit).element));

        Unit(UNIT_ICON, static (p, unit) => p.LoadIconOrReset(AssetPath.UnitSkinIconSmall(unit.UnitParam, unit.GetSelectedSkin(), unit.CurrentJobId)));
        // Uses LoadIcon, so an empty path goes to the loader; the icon above would put back the
        // default.
        Unit(UNIT_PORTRAIT_MEDIUM, static (p, unit) => p.LoadIcon(AssetPath.UnitSkinIconMedium(unit.UnitParam, unit.GetSelectedSkin(), unit.CurrentJobId)));
        // A unit without an image name gets an empty path on purpose, as LoadIconOrReset then
        // restores the author's picture.
        Unit(UNIT_IMAGE, static (p, unit) => p.LoadIconOrReset(
            string.IsNullOrEmpty(unit.UnitParam.image) ? "" : AssetPath.UnitSkinImage(unit.UnitParam, unit.GetSelectedSkin(), unit.CurrentJobId)));
        Unit(UNIT_IMAGE2, static (p, unit) => p.LoadIconOrReset(
            string.IsNullOrEmpty(unit.UnitParam.image) ? "" : AssetPath.UnitSkinImage2(unit.UnitParam, unit.GetSelectedSkin(), unit.CurrentJobId)));
        Unit(UNIT_PROFILETEXT, static (p, unit) => p.SetTextValue(LocalizedText.Get($"unit.{unit.UnitParam.iname}_PROFILE")));

        t.Text(UNITPARAM_EXTRA_UNLOCKLIMIT, static p =>
            GameManager.Instance.MasterParam.GetUnitUnlockTimeParam(p.GetUnitParam()?.unlock_time) is { } time ? Written.Date(time.end_at) : null);
        // Bound equipment comes before that of a bound unit. With neither, the comparison with
        // true fails and the badge hides.
        t.When(TRUTH_EQUIPMENT_LVUP_BADGE, static p => (p.Bound<TruthEquipmentData>() ?? p.Bound<UnitData>()?.TruthEquipmentData)?.CanLvup(1) == true);

        // One method draws all three and tells them apart by the widget's ParameterType.
        foreach (var type in new[] { UNIT_AWAKE, UNIT_AWAKE2, UNIT_NEXTAWAKE }) Unit(type, static (p, unit) => p.ShowAwakening(unit));
        Unit(UNIT_SORTTYPE_VALUE, static (p, unit) =>
        {
            if (SortValue(unit) is { } value) p.SetTextValue(value);
            else p.ResetToDefault();
        });

        Guest(RENTAL_UNIT_FAVORITEPOINT_BAR, static (p, unit, visit) => p.SetGauge(unit.RentalFavoritePoint, visit.PtMax));
        // Points may go past the maximum, so the percentage stops at 100.
        Guest(RENTAL_UNIT_FAVORITEPOINT_PERCENT, static (p, unit, visit) => p.SetTextValue(Math.Min(visit.PercentOf(unit.RentalFavoritePoint), 100)));
        Guest(RENTAL_UNIT_FAVORITEPOINT_LINE, static (p, _, visit) => p.ShowTales(visit));
        t.Add(RENTAL_UNIT_UNLOCK_CONDITION, static p => p.Bound<RentalQuestInfo>(), static (p, tale) =>
        {
            // Needs the visit bound beside the tale, because the tale holds points and only the
            // visit can turn them into a percentage. ShowTales binds both on its marks.
            if (p.Bound<UnitRentalParam>() is { } visit) p.SetTextValue(LocalizedText.Get("sys.UR_QUEST_UNLOCK_COND_MSG", visit.PercentOf(tale.Point)));
            else p.ResetToDefault();
        });

        When(UNIT_FAVORITE, static (_, unit) => unit.IsFavorite);
        When(UNIT_STATE_JOBCHANGED, static (_, unit) => unit.CurrentJob?.IsActivated == true);
        When(UNIT_BADGE_GROWUP, static (_, unit) => (unit.BadgeState & UnitBadgeTypes.EnableEquipment) != 0);
        When(UNIT_STATE_PARTYMEMBER, static (_, unit) => Player.Partys.Exists(party => party.IsPartyUnit(unit.UniqueID)));
        // Depends on the setting alone, but When still hides the object if no unit is found.
        When(UNIT_STATE_LVSORT, static (_, _) => IsSortedBy(GameUtility.UnitShowSettingTypes.SORT_LEVEL));
        When(UNIT_STATE_PARAMSORT, static (_, _) =>
            !IsSortedBy(GameUtility.UnitShowSettingTypes.SORT_FAVORITE) && !IsSortedBy(GameUtility.UnitShowSettingTypes.SORT_LEVEL));
        // Reads as (Index == 0) == (AwakeLv < cap). Despite the name, Index 0 shows while the unit
        // can still awaken, and any other Index shows once it is at the cap.
        When(UNIT_IS_AWAKEMAX, static (p, unit) => p.Index == 0 == unit.AwakeLv < unit.GetAwakeLevelCap());

        Master(UNIT_NAME, static (p, unit) => p.SetTextValue(unit.name));
        Master(UNITPARAM_ICON, static (p, unit) => p.LoadIconOrReset(AssetPath.UnitIconSmall(unit, unit.GetJobId(0))));
        Master(UNITPARAM_JOBICON, static (p, unit) => p.LoadIconOrReset(GameUtility.ComposeJobIconPath(unit)));
        Master(UNITPARAM_RARITY, static (p, unit) => p.SetState("rare", unit.rare));
        Master(UNITPARAM_PIECE_AMOUNT, static (p, unit) => p.SetTextValue(Player.GetItemAmount(unit.piece)));
        Master(UNITPARAM_PIECE_NEED, static (p, unit) => p.SetTextValue(unit.GetUnlockNeedPieces()));
        // The owned amount is cut to the need in both text and slider: 60 pieces for a need of 40
        // read as 40 of 40. UNITPARAM_PIECE_AMOUNT gives the uncut number.
        Master(UNITPARAM_PIECE_GAUGE, static (p, unit) =>
            p.SetGauge(Math.Min(Player.GetItemAmount(unit.piece), unit.GetUnlockNeedPieces()), unit.GetUnlockNeedPieces()));
        // Asks only whether enough pieces are held, not whether the unit is owned.
        t.When(UNITPARAM_IS_UNLOCKED, static p => p.GetUnitParam() is { } unit && Player.GetItemAmount(unit.piece) >= unit.GetUnlockNeedPieces());
        t.When(UNITPARAM_BADGE_UNLOCK, static p => p.GetUnitParam() is { } unit && GameManager.Instance.CheckEnableUnitUnlock(unit));

        void Unit(ParameterTypes type, Action<GameParameter, UnitData> show) => t.Add(type, static p => p.GetUnitData(), show);
        void Number(ParameterTypes type, Func<UnitData, int> value) => Unit(type, (p, unit) => p.SetTextValue(value(unit)));
        // Hides the object when there is no unit, where Unit would put back the default.
        void When(ParameterTypes type, Func<GameParameter, UnitData, bool> holds) => t.When(type, p => p.GetUnitData() is { } unit && holds(p, unit));
        // A unit that isn't on a visit has no UnitRentalParam and is treated like no unit: the
        // default returns.
        void Guest(ParameterTypes type, Action<GameParameter, UnitData, UnitRentalParam> show) => Unit(type, (p, unit) =>
        {
            if (unit.UnitRentalParam is { } visit) show(p, unit, visit);
            else p.ResetToDefault();
        });
        void Master(ParameterTypes type, Action<GameParameter, UnitParam> show) => t.Add(type, static p => p.GetUnitParam(), show);
    }

    /// <summary>A mark on a guest's gauge for each of its tales. The first one there is the template.</summary>
    private void ShowTales(UnitRentalParam visit) => this.InChildren<UnitRentalProgressLine>(inactive: true)?.Repeat(visit.UnitQuestInfo, (mark, tale) =>
    {
        // Both are bound before UpdateValue, so that the mark and the values on it find them when
        // they refresh.
        DataSource.Bind(mark.GameObject, tale);
        DataSource.Bind(mark.GameObject, visit);
        mark.UpdateValue();
    });

    /// <summary>
    /// The table holds running totals, so the length of a level is the difference of two: with 1000
    /// for this level and 1300 for the next it is 300.
    /// </summary>
    private static int ExpOfLevel(UnitData unit)
    {
        var master = GameManager.Instance.MasterParam;
        return master.GetUnitLevelExp(unit.GetNextLevel()) - master.GetUnitLevelExp(unit.Lv);
    }

    /// <summary>Awakenings are drawn in groups of five, a widget each.</summary>
    private void ShowAwakening(UnitData unit)
    {
        // Without pictures the widget writes the plain level, and Index has no say.
        if (!mImageArray)
        {
            SetTextValue(unit.AwakeLv);
            return;
        }
        // UNIT_AWAKE2 lays out groups for the highest rarity the unit can reach, the others for
        // its cap now. A missing rarity gives 0, which hides every group.
        int cap = ParameterType == UNIT_AWAKE2
            ? GameManager.Instance.MasterParam.GetRarityParam(unit.GetRarityCap())?.UnitAwakeLvCap ?? 0
            : unit.GetAwakeLevelCap();
        // Whole division gives the number of groups: a cap of 25 makes 5, so Index 0 to 4 stay and
        // 5 hides.
        if (Index >= cap / LevelsInGroup)
        {
            Show(false);
            return;
        }
        // UNIT_NEXTAWAKE draws the unit as it would be one awakening later.
        int level = unit.AwakeLv + (ParameterType == UNIT_NEXTAWAKE ? 1 : 0);
        // The picture's number is how much of this group is filled, from 0 to 5. At level 12,
        // Index 0 and 1 show 5, Index 2 shows 2 and Index 3 is clamped up to 0.
        SetImageIndex(Math.Clamp(level - Index * LevelsInGroup, 0, LevelsInGroup));
        // Undoes an earlier Show(false). UpdateValue skips an inactive object unless its type is
        // marked AlwaysUpdate, so a hidden group gets here that way or through
        // InternalUpdateValue.
        Show(true);
    }

    private static bool IsSortedBy(GameUtility.UnitShowSettingTypes type) => GameUtility.GetUnitShowSetting((int)type);

    /// <summary>What the list of units is sorted by.</summary>
    private static int? SortValue(UnitData unit)
    {
        // The pairs below are built in full at each call. Their order matters, as the first whose
        // setting is on wins, and the total leaves out hp and rec.
        var status = unit.Status.param;
        (GameUtility.UnitShowSettingTypes, int?)[] values =
        [
            (GameUtility.UnitShowSettingTypes.SORT_LEVEL, unit.Lv),
            (GameUtility.UnitShowSettingTypes.SORT_FAVORITE, null),
            (GameUtility.UnitShowSettingTypes.SORT_JOBRANK, unit.CurrentJob?.Rank ?? 1),
            (GameUtility.UnitShowSettingTypes.SORT_HP, status.hp),
            (GameUtility.UnitShowSettingTypes.SORT_ATK, status.atk),
            (GameUtility.UnitShowSettingTypes.SORT_DEF, status.def),
            (GameUtility.UnitShowSettingTypes.SORT_MAG, status.mag),
            (GameUtility.UnitShowSettingTypes.SORT_MND, status.mnd),
            (GameUtility.UnitShowSettingTypes.SORT_SPD, status.spd),
            (GameUtility.UnitShowSettingTypes.SORT_TOTAL,
                status.atk + status.def + status.mag + status.mnd + status.spd + status.dex + status.cri + status.luk),
            (GameUtility.UnitShowSettingTypes.SORT_AWAKE, unit.AwakeLv),
            (GameUtility.UnitShowSettingTypes.SORT_COMBINATION, unit.GetCombination()),
        ];
        // If no setting is on, Find returns an empty pair whose value is null. Sorting by favorite
        // gives null too, and the caller then puts back the default.
        return Array.Find(values, static entry => IsSortedBy(entry.Item1)).Item2;
    }
}
