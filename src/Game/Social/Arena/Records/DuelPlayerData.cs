/*
 * Describes one player of the duel: identity, rank, points, units and guild, along with the
 * adventure and bond data kept beside the units.
 */
namespace VIDA;

[Wire]
public partial class DuelPlayerData
{
    public string Fuid { get; }
    public string Name { get; }
    public string Award { get; }
    public int Lv { get; }
    public int Rank { get; }
    public string PointStr { get; }
    public DateTime LastBattleAt { get; }
    public UnitData[] Units { get; }
    public ViewGuildData Guild { get; }
    public long CombatPower { get; }
    public float Point { get; }
    public List<AdventureDataBase> AdvDataBaseList { get; }
    public List<BondData> BondDatas { get; }
}
