/*
 * Registers the entries for matches between players and finds the data of both sides. A side comes
 * from GetVersusPlayerParam or, when that has nobody and the match is against the computer, from
 * Machine; the local function Side applies that order to name, level and attack. Draft entries go
 * through DraftUnits, which reads the teams from the rooms or, for a spectator, from the start
 * parameters of the watched match. InstanceType mostly tells which side is meant, but its exact
 * meaning changes from entry to entry.
 */
using System.Globalization;
using static VIDA.ParameterTypes;

namespace VIDA;

// Matches against other players: both sides, their grounds, who watches, and the draft before them.
public partial class GameParameter
{
    private static void AddMatches(ValueTable t)
    {
        Side(VERSUS_PLAYER_NAME, static player => player.playerName, static machine => machine.Name);
        Side(VERSUS_PLAYER_LEVEL, static player => $"{player.playerLv}", static machine => $"{machine.Lv}");
        Side(VERSUS_PLAYER_TOTALATK, static player => Written.Number(player.totalAtk), static machine => Written.Number(machine.Score));
        // GetVersusPlayerParam reads InstanceType, so it must be set before the call for the
        // opponent's score to be found. The widget keeps the changed value afterwards.
        t.Text(VERSUS_PLAYER_RANKMATCHSCORE, static p =>
        {
            p.InstanceType = (int)VersusPlayerInstanceType.Enemy;
            return (p.GetVersusPlayerParam()?.rankMatchScore ?? Machine?.Score)?.ToString(CultureInfo.InvariantCulture);
        });
        t.Add(VERSUS_UNIT_IMAGE, static p => p.GetVersusPlayerParam() is { } player ? player.units?.FirstOrDefault()?.unit : Machine?.Units.FirstOrDefault(), static (p, unit) => p.ShowWhole(unit));
        // InstanceType holds the number of the result to match here, not a side. Without a record
        // the condition is false.
        t.When(VERSUS_RESULT, static p => Battle?.GetQuestRecord() is { } record && (int)record.result == p.InstanceType);
        t.Text(VERSUS_MAP_NAME, static p => p.Bound<VersusMapParam>()?.quest?.name);
        t.When(VERSUS_MAP_SELECT, static p => p.Bound<VersusMapParam>() is { selected: true });
        t.Add(VERSUS_MAP_THUMNAIL, static p => p.ShowGround(p.Bound<QuestParam>()));
        // ShowGround may disable only the image; passing its result to Show hides the whole widget
        // too when there is no picture.
        t.Add(VERSUS_MAP_THUMNAIL2, static p => p.Show(p.ShowGround(p.Bound<VersusMapParam>()?.quest)));

        // Every result other than a win gets the text for having joined.
        t.Text(VS_TOWER_REWARD_NAME, static _ => Battle is { } battle ? LocalizedText.Get(battle.GetQuestResult() == BattleCore.QuestResult.Win ? "sys.MULTI_VERSUS_REWARD_WIN" : "sys.MULTI_VERSUS_REWARD_JOIN") : null);
        t.When(VS_TOWER_SEASON_RECEIPT, static _ => Player.VersusSeazonGiftReceipt);
        t.Text(VS_COIN, static _ => Battle?.GetQuestRecord() is { } record ? $"{record.pvpcoin}" : null);
        t.Text(VS_REMAIN_COIN, static _ => LocalizedText.Get("sys.MULTI_VERSUS_REMAIN_COIN", GameManager.Instance.VersusCoinRemainCnt));
        t.Flag(VS_OPEN_TOWERMATCH, static _ => GameManager.Instance.VersusTowerMatchBegin);
        t.When(VS_TOWER_WINBONUS, static _ => Battle?.GetQuestRecord() is { result: BattleCore.QuestResult.Win } && Player.VersusTowerWinBonus > 0);
        t.Text(VS_TOWER_FLOOR, static _ => LocalizedText.Get("sys.MULTI_VERSUS_TOWER_NOW_FLOOR", Player.VersusTowerFloor));
        t.When(VS_TOWER_ONLY_DISPLAY, static _ => GlobalVars.SelectedMultiPlayVersusType == VERSUS_TYPE.Tower);
        t.When(VS_TOWER_SAMEUNIT, static p => p.Bound<UnitSameGroupParam>() is not null);
        // Decks count from 1 and images from 0, so deck 1 shows image 0.
        t.Add(VS_CPU_DIFFICULTY, static _ => GlobalVars.VersusCpu.Get(), static (p, machine) => p.SetImageIndex(machine.Deck - 1));
        t.Add(VS_CPU_TOTALATK, static p => p.Bound<VersusCpuData>(), static (p, machine) => p.SetTextValue(machine.Score));

        t.When(VS_AUDIENCE_ONLY_DISPLAY, static _ => GameManager.Instance.AudienceMode);
        // Spectators always pass. Otherwise there must be an acting player: Index 1 asks that this
        // player is found in the room, any other Index that the player is not.
        t.When(VS_AUDIENCE_DISPLAY, static p => GameManager.Instance.AudienceMode || ActingPlayer is not null && IsActingPlayerHere == (p.Index == 1));
        t.Text(VS_AUDIENCE_TYPE, static _ => GameManager.Instance.AudienceRoomParam is { } room ? VersusViewRoomInfo.TypeOf(room.name) : null);
        t.Text(VS_AUDIENCE_NUM, static _ => GameManager.Instance.AudienceRoomParam is { } room ? LocalizedText.Get("sys.MULTI_VERSUS_AUDIENCE_NUM", room.audience, room.audienceMax) : null);

        // InstanceType 0 stands for the player's own turn, any other value for the opponent's.
        t.When(VERSUS_DRAFT_TURN, static p => VersusDraftList.VersusDraftTurnOwn == (p.InstanceType == 0));
        t.Add(VERSUS_DRAFT_IMAGE, static p => DraftUnits(p.InstanceType != 0).FirstOrDefault(), static (p, unit) => p.ShowWhole(unit));
        t.Add(VERSUS_DRAFT_PARTY_IMAGE, static p => p.GetDraftUnit(), static (p, unit) => p.ShowWhole(unit));
        // Shows or hides the widget before drawing, so an empty place disappears and one filled
        // later comes back.
        t.Add(VERSUS_DRAFT_PARTY_IMAGE_ICON, static p =>
        {
            var unit = p.GetDraftUnit();
            p.Show(unit is not null);
            if (unit is not null) p.ShowTileOf(unit);
        });
        t.Number(VERSUS_DRAFT_PARTY_TOTALATK, static p => PartyUtility.CalcTotalAttack(DraftUnits(p.InstanceType != 0)));
        t.Number(VERSUS_DRAFT_PARTY_TOTALCOMBATPOWER, static p => PartyUtility.CalcTotalCombatPower(DraftUnits(p.InstanceType != 0)));

        // A person goes before the machine. In a computer match without a room, the opponent's
        // lookup gives null and Machine fills in, while the player's own side is still found.
        void Side(ParameterTypes type, Func<PhotonPlayerData, string> player, Func<VersusCpuData, string> machine) =>
            t.Text(type, p => p.GetVersusPlayerParam() is { } one ? player(one) : Machine is { } other ? machine(other) : null);
    }

    private const string MatchMaps = "pvp/pvp_map";
    /// <summary>
    /// Splits InstanceType into side and place: 7 is at least 5, so it means the other side, and 7
    /// % 5 = 2 picks its third unit.
    /// </summary>
    private const int DraftPlaces = 5;

    /// <summary>False without a picture, when nothing is drawn.</summary>
    private bool ShowGround(QuestParam? quest)
    {
        // Without an Image component the whole widget is hidden. With one, only the Image is
        // switched off when no sprite is found.
        if (this.Get<Image>() is not { } image)
        {
            Show(false);
            return false;
        }
        image.Sprite = string.IsNullOrEmpty(quest?.VersusThumnail) ? null : AssetManager.Load<SpriteSheet>(MatchMaps).OrNull()?.GetSprite(quest.VersusThumnail);
        return image.Enabled = image.Sprite.Exists();
    }

    /// <summary>
    /// Null unless the match is against the computer, so a choice left in GlobalVars does not show
    /// up in other matches.
    /// </summary>
    private static VersusCpuData? Machine => GameManager.Instance.IsVSCpuBattle ? GlobalVars.VersusCpu.Get() : null;

    private static bool IsActingPlayerHere => ActingPlayer is { } acting && Rooms.FindPlayer(acting.photonPlayerID) is not null;

    /// <summary>The player, or whoever is met in the room or was when the match began. Against a machine only the player is somebody.</summary>
    private PhotonPlayerData? GetVersusPlayerParam()
    {
        // For a spectator, InstanceType is the place in the list of players who started, and
        // neither side is the user.
        if (GameManager.Instance.AudienceMode) return GameManager.Instance.AudienceManager.GetStartedParam()?.players?.ElementAtOrDefault(InstanceType)?.data;
        if ((VersusPlayerInstanceType)InstanceType == VersusPlayerInstanceType.Player) return PhotonPlayerData.Create();
        // Those in the room now are searched first, then those who started, so an opponent who has
        // left is still found. The user is skipped by FUID. Without a room the result is null.
        return Rooms.GetCurrentRoom() is null ? null : Rooms.GetCurrentRoomPlayerList().Concat(Rooms.StartedPlayers).FirstOrDefault(static one => one.data.FUID != PhotonPlayerData.OwnUID)?.data;
    }

    /// <summary>Those with whom a side goes into the match after the draft.</summary>
    private static IEnumerable<UnitData> DraftUnits(bool enemy)
    {
        // A spectator gets the sides by place, 0 and 1. A player gets the own parameters from the
        // room, and the opponent as the first starter with another photonPlayerID.
        var side = GameManager.Instance.AudienceMode ? GameManager.Instance.AudienceManager.GetStartedParam()?.players?.ElementAtOrDefault(enemy ? 1 : 0)
            : !enemy ? Rooms.GetSelfPlayerParameter()
            : Rooms.StartedPlayers.Find(static one => one.photonPlayerID != Rooms.GetSelfPlayerParameter()?.photonPlayerID);
        // Entries without a unit are dropped and later ones move up, so a place counts the units
        // present. A missing side gives an empty sequence, not null.
        return side?.data?.units?.Select(static entry => entry.unit).OfType<UnitData>() ?? [];
    }

    /// <summary>Five places of the player's side, then five of the other.</summary>
    private UnitData? GetDraftUnit() => DraftUnits(InstanceType >= DraftPlaces).ElementAtOrDefault(InstanceType % DraftPlaces);

    /// <summary>
    /// A unit without an image name passes an empty path instead of building one from the skin and
    /// job.
    /// </summary>
    private void ShowWhole(UnitData unit) => LoadIconOrReset(string.IsNullOrEmpty(unit.UnitParam.image) ? "" : AssetPath.UnitSkinImage(unit.UnitParam, unit.GetSelectedSkin(), unit.CurrentJobId));
}
