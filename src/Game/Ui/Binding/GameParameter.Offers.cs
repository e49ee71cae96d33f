/*
 * Registers summons prices, unlock lines, trophy deadlines and equipment slots. Plain values are
 * written by short callbacks, while ShowTimeLeft and ShowEquipmentSlot decide for themselves
 * whether their object is visible. ShowEquipmentSlot also binds the item and the equipment to the
 * object before it sets the slot's state.
 */
using static VIDA.ParameterTypes;
using static VIDA.UnitEquipmentSlotEvents.SlotStateTypes;

namespace VIDA;

// What the player could have: a summons and its price, a mission's last days, an empty place of equipment.
public partial class GameParameter
{
    private static void AddOffers(ValueTable t)
    {
        // A summons with neither gold nor coin counts as having no price. Gold goes first: 100
        // gold and 50 coin shows 100, 0 gold and 50 coin shows 50.
        t.Add(GACHA_COST, static p => p.Bound<GachaParam>() is { } summons and not { gold: 0, coin: 0 } ? summons : null,
            static (p, summons) => p.SetTextValue(summons.gold > 0 ? summons.gold : summons.coin));
        t.Add(GACHA_DROPNAME, static p => p.Bound<GachaResultData_old>(), static (p, drop) => p.SetTextValue(drop.Name), static _ => { });
        t.Add(ABILITY_UNLOCKINFO, static p => p.Bound<AbilityUnlockInfo>(),
            static (p, source) => p.SetTextValue(LocalizedText.Get("sys.ABILITY_UNLOCK_RANK", source.JobName, source.Rank)));
        t.Add(GACHA_NUM, static p => p.Bound<GachaParam>(), static (p, summons) => p.SetTextValue(summons.num));
        t.Add(TROPHY_REMAININGTIME, static p => p.Bound<TrophyParam>(), static (p, trophy) => p.ShowTimeLeft(trophy), static _ => { });
        t.Add(UNIT_EQUIPSLOT_UPDATE, static p => p.GetUnitData(), static (p, unit) => p.ShowEquipmentSlot(unit), static _ => { });
    }

    private void ShowTimeLeft(TrophyParam trophy)
    {
        if (trophy.CategoryParam is not { } category) return;
        var end = category.IsBeginner ? category.EndFor(category.end_at.DateTimes) : category.GetQuestTime(category.end_at.DateTimes, true);
        // A completed trophy is timed by its reward's grace period, so the end must be replaced
        // before it is compared with the clock below.
        if (Player.TrophyData.GetTrophyCounter(trophy, false).IsCompleted) end = trophy.GetGraceRewardTime();
        bool runs = !string.IsNullOrEmpty(category.end_at.StrTime) && !trophy.IsDaily && end >= TimeManager.ServerTime;
        if (runs) SetTextValue(SpanText("sys.TROPHY_REMAINING_", end - TimeManager.ServerTime));
        Show(runs);
    }

    private void ShowEquipmentSlot(UnitData unit)
    {
        if (this.Get<UnitEquipmentSlotEvents>() is not { } slot) return;
        var equip = unit.GetRankupEquipData(unit.JobIndex, Index);
        Show(equip?.IsValid() == true);
        // Past this point the equipment is valid, which the "!" on ItemParam relies on.
        if (equip?.IsValid() != true) return;
        var item = equip.ItemParam!;
        DataSource.Bind(GameObject, item);
        DataSource.Bind(GameObject, equip);
        bool oldEnough = unit.Lv >= item.equipLv;
        // The first match wins: equipped, owned, craftable, then common. Level only picks the
        // variant within a case, so an owned item with equipLv 20 on a level 15 unit gives
        // NeedMoreLevel, even if it could be crafted as well.
        slot.Show(equip,
            equip.IsEquiped() ? Equipped
            : Player.HasItem(item.iname) ? oldEnough ? HasEquipment : NeedMoreLevel
            : Player.CheckCreateItem(item) == CreateItemResult.CanCreate ? oldEnough ? EnableCraft : EnableCraftNeedMoreLevel
            : unit.CheckCommon(unit.JobIndex, Index) ? oldEnough ? EnableCommon : EnableCommonSoul
            : Empty);
    }
}
