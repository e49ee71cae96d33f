namespace VIDA;

// How the battle that is being started is fought, and by whose units.
public partial class GameManager
{
    private VersusAudienceManager? mAudienceManager;

    /// <summary>The battle is one of several players, together or against each other.</summary>
    public bool IsMultiPlay { get; set; }
    public bool IsMultiVersus { get; set; }
    public bool IsRankMatch { get; set; }

    /// <summary>The other player is played by the machine.</summary>
    public bool IsVSCpuBattle { get; set; }

    /// <summary>A neighbour's crew has stepped in for a stranger who didn't come. The match counts like one against them, and is no practice.</summary>
    public bool HasStandIn { get; set; }

    /// <summary>The player only watches others fight.</summary>
    public bool AudienceMode { get; set; }
    public PhotonRoomParameter? AudienceRoomParam { get; set; }
    public VersusAudienceManager AudienceManager => mAudienceManager ??= new VersusAudienceManager();

    /// <summary>Whoever leaves a room or a match takes nothing of it along into the next.</summary>
    public void ForgetCompany()
    {
        IsMultiPlay = IsMultiVersus = IsRankMatch = IsVSCpuBattle = HasStandIn = AudienceMode = false;
        AudienceRoomParam = null;
    }

    public void DestroyAudienceManager()
    {
        mAudienceManager?.Reset();
        mAudienceManager = null;
    }

    /// <summary>Whether the players in the room have agreed on machines that play for them. Alone, nobody has.</summary>
    public bool IsAutoAllowedInRoom() => PhotonManager.GetInstanceIfInitialized()?.GetCurrentRoom()?.data?.autoAllowed == true;

    /// <summary>Everybody's units where several take part; none for the player's own battles.</summary>
    public List<UnitData>? GetBattleEntryUnits(QuestParam quest) =>
        IsMultiPlay ? GetMultiPlayUnits(quest) : AudienceMode ? GetAudienceModeUnits() : IsVSCpuBattle ? GetCPUBattleUnits(quest) : null;

    public List<UnitData> GetMultiPlayUnits(QuestParam quest)
    {
        if (!IsMultiPlay) return [];
        var rooms = PhotonManager.Instance;
        var room = rooms.GetCurrentRoom()?.data;
        if (IsMultiVersus) return Opposed(rooms.StartedPlayers, room);
        var bySlot = rooms.StartedPlayers.SelectMany(player => Enumerable.Range(0, quest.unitNum).Select(slot => player.data.units?.LastOrDefault(one => one.slot == slot)));
        return [.. bySlot.Take(quest.unitNum * quest.playerNum).Select(static one => one?.unit).OfType<UnitData>()];
    }

    public List<UnitData> GetAudienceModeUnits() =>
        IsMultiPlay || !AudienceMode ? [] : Opposed(AudienceManager.GetStartedParam()?.players ?? [], AudienceManager.RoomData);

    public List<UnitData> GetCPUBattleUnits(QuestParam quest) => IsMultiPlay || AudienceMode || !IsVSCpuBattle
        ? []
        : [.. mPlayer.FindPartyOfType(QuestParam.QuestToPartyIndex(quest.type)).ToUnits().Concat(GlobalVars.VersusCpu.Get()?.Units ?? []).OfType<UnitData>()];

    /// <summary>The units that fight each other, player by player. As long as the room says nothing, each has three.</summary>
    internal static IEnumerable<(PhotonPlayerParameter Player, PhotonPlayerData.UnitDataElem Entry)> TeamsOf(IEnumerable<PhotonPlayerParameter> players, PhotonRoomData? room)
    {
        int each = room?.vsMode == VS_MODE.FIVE_ON_FIVE ? int.MaxValue : VersusRuleParam.THREE_ON_THREE;
        return players.SelectMany(player => (player.data.units ?? []).Take(each).Select(entry => (player, entry)));
    }

    private static List<UnitData> Opposed(IEnumerable<PhotonPlayerParameter> players, PhotonRoomData? room) =>
        [.. TeamsOf(players, room).Select(static one => one.Entry.unit).OfType<UnitData>()];
}
