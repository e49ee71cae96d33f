/*
 * Gives data tests a fixed server time and a small set of master tables. The constructor goes
 * online and sets the clock; a test then changes Json and calls LoadMaster, since tables changed
 * after loading don't reach the store. Dispose puts the connection mode back.
 */
namespace VIDA.Tests.Data;

/// <summary>A test with master data of its own: fill in what it needs, then load it.</summary>
public abstract class DataTest : GameTest
{
    protected const long Noon = 1_800_000_000;

    private readonly Network.EConnectMode mode = Network.Mode;

    protected DataTest()
    {
        // Offline, the device's clock would count instead of the time set next.
        Network.Mode = Network.EConnectMode.Online;
        Network.SetServerTime(Noon);
    }

    /// <summary>
    /// The unit table holds steps, not totals: 10, 20 and 40 put levels 2 to 4 at 10, 30 and 70
    /// experience.
    /// </summary>
    protected JSON_MasterParam Json { get; } = new()
    {
        Fix = [new JSON_FixParam { tobira_unlock_elem = [], tobira_unlock_birth = [], conceptcard_slot2_dec_rate = [], stmncap = 999 }],
        PlayerLvTbl = [0, 100, 200, 300],
        Player = [.. Enumerable.Range(1, 4).Select(static level => new JSON_PlayerParam { pt = 10 * level })],
        UnitLvTbl = [0, 10, 20, 40],
        Vip = [new JSON_VipParam()],
    };

    protected static MasterParam Master => GameManager.Instance.MasterParam;

    protected static PlayerData Player => GameManager.Instance.Player;

    public override void Dispose()
    {
        Network.Mode = mode;
        base.Dispose();
    }

    protected void LoadMaster() => GameManager.Instance.Deserialize(Json);
}
