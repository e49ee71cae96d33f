namespace VIDA;

/// <summary>A place in the order of turns: a unit's own turn, or the skill that it is casting.</summary>
public sealed class OrderData
{
    public Unit Unit;
    public bool IsCastSkill;

    /// <summary>Its clock was full when the order was worked out.</summary>
    public bool IsCharged;

    public int GetChargeTime() => IsCastSkill ? Unit.CastTime : Unit.ChargeTime;
    public int GetChargeTimeMax() => IsCastSkill ? Unit.CastTimeMax : Unit.ChargeTimeMax;
    public int GetChargeSpeed() => IsCastSkill ? Unit.GetCastSpeed() : Unit.GetChargeSpeed();
    public bool CheckChargeTimeFullOver() => IsCastSkill ? Unit.CheckCastTimeFullOver() : Unit.CheckChargeTimeFullOver();

    /// <summary>Lets the clock run one tick.</summary>
    public bool UpdateChargeTime() => IsCastSkill ? Unit.UpdateCastTime() : Unit.UpdateChargeTime();
}
