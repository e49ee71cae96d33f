using Jx;

namespace VIDA;

// What a player says of themselves in a room.
public partial class PhotonPlayerData
{
    /// <summary>Keeps the numbers of helpers apart from those of people.</summary>
    public const int FirstSupportID = 1000;

    /// <summary>What others know the player by. The device's own id is part of signing in, and stays here.</summary>
    public static string OwnUID => GameManager.Instance.Player.FUID;

    public static PhotonPlayerData Create(int playerID = 0, int seat = 0)
    {
        var (hub, player) = (GameManager.Instance, GameManager.Instance.Player);
        var type = GlobalVars.SelectedMPRoomType switch
        {
            PhotonRoomData.RoomType.Versus => PlayerPartyTypes.Versus,
            PhotonRoomData.RoomType.Tower => PlayerPartyTypes.MultiTower,
            PhotonRoomData.RoomType.RankMatch => PlayerPartyTypes.RankMatch,
            _ => PlayerPartyTypes.Multiplay,
        };
        var party = player.Partys[(int)type];
        bool opposed = type is PlayerPartyTypes.Versus or PlayerPartyTypes.RankMatch;
        var data = new PhotonPlayerData
        {
            photonPlayerID = playerID, seat = seat, playerName = player.Name, playerLv = player.Lv, FUID = player.FUID, UID = OwnUID, awardIname = player.SelectedAward,
            isAuto = GameUtility.Config_UseAutoPlayMulti, isAutoTreasure = opposed ? GameUtility.Config_AutoMode_Treasure : GameUtility.Config_AutoMode_TreasureMulti,
            isAutoNoSkill = opposed ? GameUtility.Config_AutoMode_DisableSkill : GameUtility.Config_AutoMode_DisableSkillMulti, towerChallengeFloor = hub.GetMTChallengeFloor(),
            towerClearedFloor = hub.GetMTClearedMaxFloor(), rankMatchScore = player.RankMatchScore,
            draftLeaderUnit = type == PlayerPartyTypes.Versus ? DraftLeader(player) : "",
        };
        if (player.PlayerGuild is { IsJoined: true } guild) (data.guildId, data.guildName) = ((int)guild.Gid, guild.Name);
        data.Bring(Team(type, party), i => type == PlayerPartyTypes.MultiTower ? -1 : PlaceOf(i, type == PlayerPartyTypes.RankMatch),
            firstSub: party.MAX_SUBMEMBER > 0 ? party.MAX_MAINMEMBER : int.MaxValue);
        return data;
    }

    /// <summary>Where a member of the party begins a match. Those who were never placed stand in their order.</summary>
    public static int PlaceOf(int slot, bool isRanked) =>
        GameManager.Instance.Player.GetVersusPlacement((isRanked ? PlayerPrefsUtility.RANKMATCH_ID_KEY : PlayerPrefsUtility.VERSUS_ID_KEY) + slot, slot);

    public static PhotonPlayerData CreateSupportAI(MultiSupportData support, int seat, int number)
    {
        var data = new PhotonPlayerData
        {
            photonPlayerID = FirstSupportID + number, seat = seat, playerName = support.Name, playerLv = support.Lv, FUID = support.FUID, UID = support.UID,
            guildId = support.Guild?.id ?? 0, guildName = support.Guild?.name ?? "", state = PlayerState.Ready, isSupportAI = true,
        };
        data.Bring([.. support.Units], GlobalVars.SelectedMPRoomType == PhotonRoomData.RoomType.Tower ? i => TowerPlaceOf(i, seat) : static i => i, firstSub: int.MaxValue);
        return data;
    }

    /// <summary>In a tower everybody chooses where to stand; until then each seat has two places of its own.</summary>
    public void UpdateUnitPlacement(bool isDefault)
    {
        if (GlobalVars.SelectedMPRoomType != PhotonRoomData.RoomType.Tower) return;
        foreach (var (i, entry) in units.Index())
        {
            if (isDefault) PlayerPrefsUtility.SetInt(PlayerPrefsUtility.MULTITW_ID_KEY + i, TowerPlaceOf(i, seat), true);
            entry.place = PlayerPrefsUtility.GetInt(PlayerPrefsUtility.MULTITW_ID_KEY + i);
        }
    }

    private static int TowerPlaceOf(int unit, int seat) => unit + 2 * seat - 2;

    /// <summary>Whether two games would begin the same battle with these.</summary>
    public bool IsSameAs(PhotonPlayerData? other) => other is { units: not null } && units is not null && Marks(this) == Marks(other) &&
        units.Select(Mark).SequenceEqual(other.units.Select(Mark));

    public PhotonPlayerData Clone()
    {
        var copy = (PhotonPlayerData)MemberwiseClone();
        copy.units = Array.ConvertAll(units ?? [], static entry => entry.Clone());
        return copy;
    }

    public override string ToString() => $"id:{photonPlayerID}\nseat:{seat}\nstate:{state}";

    private static (int, int, PlayerState, string, int, string, string, int, int, string, int, string, int) Marks(PhotonPlayerData a) => (a.photonPlayerID, a.seat,
        a.state, a.playerName, a.playerLv, a.FUID, a.UID, a.totalAtk, a.totalStatus, a.awardIname, a.rankMatchScore, a.draftLeaderUnit, a.draftId);

    private static (int, int, long?) Mark(UnitDataElem entry) => (entry.slot, entry.place, entry.unitJson?.iid);

    private static UnitData?[] Team(PlayerPartyTypes type, PartyData party)
    {
        var hub = GameManager.Instance;
        var quest = hub.FindQuest(GlobalVars.SelectedQuestID);
        int slots = type is PlayerPartyTypes.Multiplay or PlayerPartyTypes.MultiTower ? quest?.unitNum ?? party.MAX_UNIT
            : hub.GetVSTeamSize(party);

        // The party is the team that was chosen last, and the one that the server knows.
        return [.. Enumerable.Range(0, Math.Min(slots, party.MAX_UNIT)).Select(i => Equipped(hub.Player.FindUnitDataByUniqueID(party.GetUnitUniqueID(i))))];
    }

    /// <summary>A copy that carries what its owner's bonds and expeditions give it, since the others can't look that up.</summary>
    private static UnitData? Equipped(UnitData? own)
    {
        var copy = new UnitDataElem { unit = own }.unit;
        copy?.BondDataList = [.. GameManager.Instance.Player.BondDatas];
        copy?.AdvDataBaseList = [.. AdventureManager.AdvDataBaseList];
        return copy;
    }

    private static string DraftLeader(PlayerData player)
    {
        if (player.FindUnitDataByUniqueID(GlobalVars.SelectedSupportUnitUniqueID) is not { } unit) return "";
        var json = JSONParser.parseJSONObject<Json_Unit>(unit.Serialize());
        json.concept_cards = null!;
        json.quest_clear_unlocks = null!;
        json.abil = null!;
        json.c_abil = null!;
        json.door_abils = null!;
        json.runes = null!;
        json.jobs = json.jobs[..1];
        (json.jobs[0].artis, json.jobs[0].abils, json.jobs[0].select) = (null!, null!, null!);
        return new UnitDataElem { unitJson = json }.unit!.Serialize();
    }

    private void Bring(UnitData?[] team, Func<int, int> placeOf, int firstSub)
    {
        units = [.. team.Index().Where(static one => one.Item is not null).Select((one, slot) =>
            new UnitDataElem { slot = slot, place = placeOf(one.Index), isSub = one.Index >= firstSub, unit = one.Item })];
        totalAtk = PartyUtility.CalcTotalAttack(units.Select(static entry => entry.unit));
        totalStatus = PartyUtility.CalcTotalCombatPower(units.Select(static entry => entry.unit), null, null);
    }

    public partial class UnitDataElem
    {
        private UnitData? mUnit;

        /// <summary>
        /// The unit behind the record that travels. Every game makes it from that record alone, its owner's too, and without anything
        /// of its own player's: else the battles would drift apart.
        /// </summary>
        public UnitData? unit
        {
            get => mUnit ??= unitJson == null ? null : Make(unitJson);
            set => (mUnit, unitJson) = (null, value is null ? null! : JSONParser.parseJSONObject<Json_Unit>(value.Serialize()));
        }

        public UnitDataElem Clone() => new() { slot = slot, place = place, isSub = isSub, unitJson = unitJson };

        private static UnitData Make(Json_Unit json)
        {
            var made = new UnitData();
            made.Deserialize(json);
            if (made.AdvDataBaseList is not { Count: > 0 }) made.AdvDataBaseList = [AdventureDataBase.CreateDummyData()];
            if (made.BondDataList is not { Count: > 0 }) made.BondDataList = [BondData.CreateDummyData()];
            made.CalcStatus();
            return made;
        }
    }
}
