/*
 * Describes one duel opponent, as DuelTop.Read makes it from a server row and DuelReady shows it.
 */
namespace VIDA;

[Wire]
public partial class DuelPlayerData : ICombatPowerContent
{
    public string Fuid { get; private set; }
    public string Name { get; private set; }
    public string Award { get; private set; }
    public int Lv { get; private set; }
    public int Rank { get; private set; }
    public string PointStr { get; private set; }
    public DateTime LastBattleAt { get; private set; }
    public UnitData?[] Units { get; private set; }
    public ViewGuildData? Guild { get; private set; }
    /// <summary>
    /// Summed anew at each read, so it follows changes in Units; a missing party counts as empty.
    /// </summary>
    public long CombatPower => PartyUtility.CalcTotalCombatPower(Units ?? []);
    public float Point { get; private set; }
    public List<AdventureDataBase> AdvDataBaseList { get; private set; }
    public List<BondData> BondDatas { get; private set; }
}
