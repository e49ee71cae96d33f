using System.Security.Cryptography;
using Server.Calls;
using Server.Players;
using Server.Rooms;
using static VIDA.Network;

namespace Server.Features;

/// <summary>
/// Drafts: both players of a room pick from the same prepared units. The server deals them, and lets nobody fight with others than those
/// that they took.
/// </summary>
internal static class Drafts
{
    private const int Picks = 6, Fighters = 3;

    private static Json_QuestList World => Tables.World.Quests;

    /// <summary>The decks of these weeks.</summary>
    public static JSON_VersusEnableTimeParam? SeasonAt(DateTime date) => Array.Find(World.versusenabletime,
        season => season.mode == (int)VERSUS_TYPE.Free && MasterDate.Parse(season.begin_at) <= date && date < MasterDate.Parse(season.end_at));

    /// <summary>The host of a room for a friend chooses among the season's decks until they are dealt.</summary>
    [Answers("vs/draft/deck")]
    public static void Choose(Call call)
    {
        lock (call.Rooms.Gate)
        {
            var room = call.Rooms.Find(call.Text("token"));
            Call.Check(room is { Kind: PhotonRoomData.RoomType.Versus, Data.isDraft: true, Deal: null } && room.Host?.Player == call.Who.Player, EErrCode.VS_NoRoom);
            room.Deck = InSeason(call, (int)call.Number("deck_id"));
        }
    }

    [Answers("vs/draft")]
    public static object Deal(Call call)
    {
        lock (call.Rooms.Gate)
        {
            var room = call.Rooms.Find(call.Text("token"));
            Call.Check(room is { Kind: PhotonRoomData.RoomType.Versus, Data.isDraft: true }, EErrCode.VS_NoRoom);
            if (room.MemberOf(call.Who.Player) is null) return Show(room);
            if (room.Deal is null) call.CheckOpen(BlockedFeatures.DRAFT_MATCH);
            int deck = InSeason(call, room.Deck ?? room.Data.draftDeckId);
            var deal = room.Deal ??= new(deck, DealFrom(deck), room.Members[RandomNumberGenerator.GetInt32(room.Members.Count)].Player);
            call.Player.Draft.Clear();
            (call.Player.Draft.Change().Deck, call.Player.Draft.Change().Pool) = (deal.Deck, [.. deal.Units.Select(static unit => unit.id)]);
            return new ReqVersusDraft.Response { turn_own = deal.First == call.Who.Player ? 1 : 0, draft_units = deal.Units };
        }
    }

    /// <summary>For those who look on. They see the side of whoever sits on the first seat.</summary>
    private static ReqVersusDraft.Response Show(Room room)
    {
        Call.Check(room is { Deal: not null, Data.audienceAllowed: true }, EErrCode.VS_NoRoom);
        return new() { turn_own = room.Members.Find(static member => member.Seat == 1)?.Player == room.Deal.First ? 1 : 0, draft_units = room.Deal.Units };
    }

    [Answers("vs/draft/select")]
    public static object TakePicks(Call call)
    {
        var (notes, picks) = (call.Player.Draft.Change(), Array.ConvertAll(call.Read<SelectRequest>().draft_result.draft_units, static unit => unit.id));
        Call.Check(picks.Distinct().Count() == Picks && picks.Length == Picks && picks.All(notes.Pool.Contains), EErrCode.IllegalParam);
        lock (call.Rooms.Gate)
        {
            // The other side can't have the same ones.
            if (call.Rooms.Find(call.Text("token")) is { Deal: { } deal } room)
            {
                Call.Check(room.MemberOf(call.Who.Player) is not null, EErrCode.VS_NoRoom);
                Call.Check(deal.Taken.All(taken => taken.Key == call.Who.Player || !taken.Value.Intersect(picks).Any()), EErrCode.IllegalParam);
                deal.Taken[call.Who.Player] = picks;
            }
        }
        (notes.Id, notes.Picks, notes.Party) = (RandomNumberGenerator.GetInt32(1, int.MaxValue), picks, []);
        return new ReqVersusDraftSelect.Response { draft_id = notes.Id };
    }

    [Answers("vs/draft/party")]
    public static object TakeParty(Call call)
    {
        var (notes, request) = (call.Player.Draft.Change(), call.Read<PartyRequest>());
        Call.Check(request.draft_id == notes.Id && notes.Picks.Length == Picks, EErrCode.IllegalParam);
        Call.Check(request.party_indexes.Length == Fighters && request.party_indexes.Distinct().Count() == Fighters && request.party_indexes.All(static i => i is >= 0 and < Picks), EErrCode.IllegalParam);
        notes.Party = Array.ConvertAll(request.party_indexes, i => notes.Picks[i]);
        return new object();
    }

    /// <summary>Those who fight for the player.</summary>
    /// <param name="shown">What the player's game has shown to the other, if there is one.</param>
    public static Json_BtlUnit[] CrewOf(PlayerState player, PhotonPlayerData? shown = null)
    {
        var notes = player.Draft.Now;
        Call.Check(notes.Party.Length == Fighters, EErrCode.IllegalParam);
        if (shown is not null)
        {
            Call.Check(shown.units?.Length == Fighters && shown.units.All(entry => entry.unitJson is { } unit && notes.Party.Contains(unit.iid) && IsAsDealt(notes.Deck, unit)) &&
                shown.units.DistinctBy(static entry => entry.unitJson.iid).Count() == Fighters, EErrCode.IllegalParam);
        }
        return Array.ConvertAll(notes.Party, static id => new Json_BtlUnit { iid = (int)id });
    }

    private static int InSeason(Call call, int deck)
    {
        var season = Call.Need(SeasonAt(call.Date), EErrCode.VS_EnableTimeOutOfPriod);
        Call.Check(deck == season.draft_id || season.friend_draft_ids.Contains(deck), EErrCode.IllegalParam);
        return deck;
    }

    private static bool IsAsDealt(int deck, Json_Unit unit) => Array.Find(World.VersusDraftUnit, known => known.id == deck && known.draft_unit_id == unit.iid) is { } dealt &&
        unit.iname == dealt.unit_iname && unit.rare <= dealt.rare && unit.plus <= dealt.awake && unit.lv <= dealt.lv;

    /// <summary>Everybody is there once, in one of their trades, and some lie face down.</summary>
    private static ReqVersusDraft.ResponseUnit[] DealFrom(int deck)
    {
        var cast = World.VersusDraftUnit.Where(unit => unit.id == deck).GroupBy(static unit => unit.unit_iname).Select(Draw).ToArray();
        RandomNumberGenerator.Shuffle(cast.AsSpan());
        int secrets = World.VersusDraftDeck.First(one => one.id == deck).secret_max;
        return [.. cast.Take(FlowNode_MP_API_DraftGetUnitList.UnitsInPool).Select((unit, i) => new ReqVersusDraft.ResponseUnit { id = unit.draft_unit_id, secret = i < secrets ? 1 : 0 })];

        static JSON_VersusDraftUnitParam Draw(IEnumerable<JSON_VersusDraftUnitParam> trades)
        {
            var all = trades.SelectMany(static unit => Enumerable.Repeat(unit, Math.Max(unit.weight, 1))).ToArray();
            return all[RandomNumberGenerator.GetInt32(all.Length)];
        }
    }

    private sealed class SelectRequest
    {
        public ReqVersusDraftSelect.RequestDraftResult draft_result { get; init; } = new();
    }

    private sealed class PartyRequest
    {
        public int draft_id { get; init; }
        public int[] party_indexes { get; init; } = [];
    }
}
