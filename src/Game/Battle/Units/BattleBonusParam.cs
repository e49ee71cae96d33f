namespace VIDA;

/// <summary>The bonuses that only battle reads: ranges, hit and critical rates, damage by kind of attack, costs.</summary>
public partial class BattleBonusParam() : StatusBlock<BattleBonusParam>(MAX_BATTLE_BONUS)
{
    public static readonly int MAX_BATTLE_BONUS = Enum.GetNames<BattleBonus>().Length;
    public static readonly ParamTypes[] ConvertParamTypes = ParamTypesOf<BattleBonus>("");

    public short this[BattleBonus type] { get => values[(int)type]; set => values[(int)type] = value; }

    public ParamTypes GetParamTypes(int index) => ConvertParamTypes[index];

    /// <summary>These values are rates themselves, so they are added as they are, without bounds.</summary>
    public override void AddRate(BattleBonusParam src)
    {
        for (var i = 0; i < values.Length; i++) values[i] += src.values[i];
    }
}
