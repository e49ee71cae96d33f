/*
 * Registers the displays of units in battle, together with battle counters, tricks and the cast
 * mark of the turn order. Entries made through Fighter need a battle unit from GetUnit, whereas
 * the maximum health and gem entries start from GetUnitData and so also work outside battle. The
 * Conditions array is walked in step with the parameter keys, which ties its order to that of the
 * enum. InOwnShape supplies the two DTU gauges.
 */
using static VIDA.ParameterTypes;

namespace VIDA;

// Units in battle.
public partial class GameParameter
{
    // One value each, in this order.
    private static readonly EUnitCondition[] Conditions =
    [
        EUnitCondition.Poison, EUnitCondition.Paralysed, EUnitCondition.Stun, EUnitCondition.Sleep, EUnitCondition.Charm,
        EUnitCondition.Stone, EUnitCondition.Blindness, EUnitCondition.DisableSkill, EUnitCondition.DisableMove,
        EUnitCondition.DisableAttack, EUnitCondition.Zombie, EUnitCondition.DeathSentence, EUnitCondition.Berserk,
        EUnitCondition.DisableKnockback, EUnitCondition.DisableBuff, EUnitCondition.DisableDebuff,
    ];

    private static void AddFighters(ValueTable t)
    {
        Fighter(UNIT_HP, static (p, unit) =>
        {
            p.SetTextValue(unit.GetCurrentHP());
            p.SetSliderValue(unit.GetCurrentHP(), unit.GetMaximumHP());
        });
        // The battle unit's maximum wins if there is one; otherwise the figure comes from the
        // status of the unit data.
        t.Add(UNIT_HPMAX, static p => p.GetUnitData(), static (p, unit) => p.SetTextValue(p.GetUnit()?.GetMaximumHP() ?? unit.Status.param.hp));
        Fighter(UNIT_MP, static (p, unit) => p.SetGauge(unit.Gems, unit.MaximumStatus.param.mp));
        t.Add(UNIT_MPMAX, static p => p.GetUnitData(), static (p, unit) => p.SetTextValue((p.GetUnit()?.MaximumStatus ?? unit.Status).param.mp));
        // InOwnShape asks the battle for the figures of the unit's own shape. Without a battle, or
        // when DtuGetHpMpRate returns false, it falls back to the current health and gems. The
        // gauge's upper end is the unit's present maximum in either case.
        Fighter(UNIT_DTU_HP, static (p, unit) => p.SetGauge(InOwnShape(unit).Health, unit.MaximumStatus.param.hp));
        Fighter(UNIT_DTU_MP, static (p, unit) => p.SetGauge(InOwnShape(unit).Gems, unit.MaximumStatus.param.mp));
        // Tries the battle scene first, then the versus preparation screen, and shows 0 when
        // neither gives a height.
        Fighter(UNIT_HEIGHT, static (p, unit) => p.SetTextValue(SceneBattle.Instance.OrNull()?.GetDisplayHeight(unit) ?? MultiPlayVersusReady.Instance?.GetDisplayHeight(unit) ?? 0));
        Fighter(UNIT_SIDE, static (p, unit) => p.SetState("index", (int)unit.Side));
        // Every side other than Player shares picture 1.
        Fighter(TURN_UNIT_SIDE_FRAME, static (p, unit) => p.SetImageIndex(unit.Side == EUnitSide.Player ? 0 : 1));
        Fighter(UNIT_CHARGETIME, static (p, unit) =>
        {
            // Charge time can run past its maximum, so it is capped before use. With a maximum of
            // 1000, a time of 1250 becomes 1000 and reads 100, and 987 reads 98, as the integer
            // division drops the rest. The slider gets the undivided figures.
            int time = Math.Min(unit.ChargeTime, unit.ChargeTimeMax);
            p.SetTextValue(time / 10);
            p.SetSliderValue(time, unit.ChargeTimeMax);
        });
        Fighter(UNIT_CHARGETIMEMAX, static (p, unit) => p.SetTextValue(unit.ChargeTimeMax / 10));
        Fighter(GIMMICK_DESCRIPTION, static (p, unit) => p.SetTextValue(LocalizedText.Get("quest." + unit.UnitParam.iname)));

        t.Add(BATTLE_GOLD, static _ => SceneBattle.Instance.OrNull(), static (p, scene) => p.SetTextValue(scene.GoldCount), static _ => { });
        t.Add(BATTLE_TREASURE, static _ => SceneBattle.Instance.OrNull(), static (p, scene) => p.SetTextValue(scene.DispTreasureCount), static _ => { });
        t.Add(TRICK_NAME, static p => p.Bound<TrickParam>(), static (p, trick) => p.SetTextValue(trick.Name));
        t.Add(TRICK_DESC, static p => p.Bound<TrickParam>(), static (p, trick) => p.SetTextValue(trick.Expr));
        t.Add(TRICK_UI_ICON, static p => p.Bound<TrickParam>(), static (p, trick) => p.LoadIcon(AssetPath.TrickIconUI(trick.MarkerName)));
        t.Add(BATTLE_UI_IMG_IS_CAST_ORDER, static p => p.Bound<OrderData>(), static (p, order) => p.Get<Image>()?.Enabled = order.IsCastSkill, static _ => { });

        // Key and condition are paired by position: offset 0 is Poison, offset 3 is Sleep. Adding,
        // removing or moving an entry on one side alone would make the following keys show the
        // wrong condition. The four conditions after the loop are paired by name and do not depend
        // on the order.
        for (int i = 0; i < Conditions.Length; i++) Suffers(UNIT_STATE_CONDITION_POISON + i, Conditions[i]);
        Suffers(UNIT_STATE_CONDITION_DISABLESUPPORT, EUnitCondition.DisableSupport);
        Suffers(UNIT_STATE_CONDITION_BOMB, EUnitCondition.Bomb);
        Suffers(UNIT_STATE_CONDITION_SLIP, EUnitCondition.Slip);
        Suffers(UNIT_STATE_CONDITION_FREEZE, EUnitCondition.Freeze);

        void Fighter(ParameterTypes type, Action<GameParameter, Unit> show) => t.Add(type, static p => p.GetUnit(), show);
        // The lambda captures the condition, so each key tests its own; the object is hidden while
        // the unit is free of it.
        void Suffers(ParameterTypes type, EUnitCondition condition) =>
            t.Add(type, static p => p.GetUnit(), (p, unit) => p.Show(unit.IsUnitCondition(condition)), static _ => { });
    }

    /// <summary>What a unit would have now if it took its own shape again.</summary>
    private static (int Health, int Gems) InOwnShape(Unit unit) =>
        Battle?.DtuGetHpMpRate(unit, out int health, out int gems) == true ? (health, gems) : (unit.CurrentStatus.param.hp, unit.Gems);
}
