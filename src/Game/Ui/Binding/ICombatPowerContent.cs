namespace VIDA;

/// <summary>Somebody with a party, whose strength one widget shows for all of them.</summary>
public interface ICombatPowerContent
{
    long CombatPower { get; }
}
