namespace VIDA;

/// <summary>What battles ask of the hub: how they are fought, and the tables that quests name.</summary>
public partial class GameManager
{
    public List<MapEffectParam>? mMapEffectParam;
    public List<WeatherSetParam>? mWeatherSetParam;
    public List<CombatPowerQuestParam>? mCombatPowerQuestParam;
    public List<ExtraQuestClearElementProgress> mExQuestClearElementProgress = [];
    public List<QuestPartyParam> mQuestParties = [];
    public List<QuestCondParam> mQuestConditions = [];

    /// <summary>The player only watches others fight.</summary>
    public bool AudienceMode { get; set; }

    /// <summary>A watched battle is rushed through to where the others are.</summary>
    public bool IsAudienceSkipping { get; set; }

    /// <summary>The other player is played by the machine.</summary>
    public bool IsVersusCpuBattle { get; set; }

    /// <summary>Seconds that the last measured quest took.</summary>
    public float LastQuestPlayTime { get; set; }

    public TowerResuponse TowerResuponse { get; } = new();

    public MapEffectParam? GetMapEffectParam(string? iname) => string.IsNullOrEmpty(iname) ? null : mMapEffectParam?.Find(param => param.Iname == iname);

    public WeatherSetParam? GetWeatherSetParam(string? iname)
    {
        if (string.IsNullOrEmpty(iname)) return null;
        var found = mWeatherSetParam?.Find(param => param.Iname == iname);
        if (found is null) DebugUtility.Log($"<color=yellow>QuestParam/WeatherSet no data! iname={iname}</color>");
        return found;
    }

    public TowerFloorParam FindTowerFloor(string? iname) => throw new NotImplementedException();

    /// <summary>Whether the players in the room have agreed on machines that play for them. Alone, nobody has.</summary>
    public bool IsAutoAllowedInRoom() => false;
}
