using Server.Calls;
using static VIDA.Network;

namespace Server.Tests;

/// <summary>The arena's ladder and the day's duels, as the server keeps them.</summary>
public class ContestTests : ClientTest
{
    public ContestTests()
    {
        Calendar.Now = new(2026, 6, 10, 12, 0, 0);
        SignIn();
    }

    protected override bool IsSeasoned => true;

    [Fact]
    public void A_winner_takes_the_losers_place_and_must_rest()
    {
        var before = Ladder();
        Assert.Equal(EErrCode.Success, Challenge(before.coloenemies[0], before.rank_myself, "win"));
        var after = Ladder();
        Assert.Equal(before.coloenemies[0].rank, after.rank_myself);
        Assert.Equal(EErrCode.ColoIntervalShort, Challenge(after.coloenemies[0], after.rank_myself, "win"));
    }

    [Fact]
    public void The_week_of_rounds_waits_for_the_arena_to_open()
    {
        Ask("test/contestant", "\"level\":9");
        Assert.Null(StartOfRounds());
        Calendar.Ahead += TimeSpan.FromDays(10);
        Ask("test/contestant", "\"level\":10");
        Assert.Equal(new(2026, 6, 20), StartOfRounds());
        Calendar.Ahead += TimeSpan.FromDays(2);
        Assert.Equal(new(2026, 6, 20), StartOfRounds());

        DateTime? StartOfRounds() => Read<JSON_EventBoardParamResponse>(Ask("event/board")).event_board!
            .Where(static board => board!.event_type == (int)EventBoardType.ArenaChallenge).Select(static board => (DateTime?)TimeManager.FromUnixTime(board!.start_date)).SingleOrDefault();
    }

    [Answers("test/contestant")]
    internal static void Grow(Call call) => call.Player.Data.Change().lv = (int)call.Number("level");

    [Fact]
    public void A_challenge_from_an_old_ladder_is_refused_and_a_loss_moves_nobody()
    {
        var ladder = Ladder();
        Assert.Equal(EErrCode.ColoMyRankModify, Challenge(ladder.coloenemies[0], ladder.rank_myself - 1, "win"));
        Assert.Equal(EErrCode.Success, Challenge(ladder.coloenemies[0], ladder.rank_myself, "lose"));
        Assert.Equal(ladder.rank_myself, Ladder().rank_myself);
    }

    [Fact]
    public void The_days_challenges_run_out_and_midnight_brings_new_ones_also_to_whoever_plays_on()
    {
        Assert.Equal([.. Enumerable.Repeat(EErrCode.Success, 5), EErrCode.ColoCostShort], Enumerable.Range(0, 6).Select(_ => Lose()));
        var hub = GameManager.Instance;
        hub.Player.Deserialize(Read(Ask("login")).player);
        Assert.Equal(0, hub.Player.ChallengeArenaNum);

        Calendar.Ahead += TimeSpan.FromHours(12);
        hub.OnDayChange!();
        Assert.Equal(5, hub.Player.ChallengeArenaNum);
        Assert.Equal(EErrCode.Success, Lose());

        // The day's presents come with a sign-in.
        Assert.Equal(EErrCode.ReturnForceTitle, OutcomeOf("home"));
        Assert.NotEqual(0, Read(Ask("login/span")).notify.bonus);
        Assert.Equal(EErrCode.Success, OutcomeOf("home"));
        Assert.Equal(4, Read(Ask("login")).player.arena.num);

        EErrCode Lose()
        {
            Calendar.Ahead += TimeSpan.FromMinutes(5);
            var ladder = Ladder();
            return Challenge(ladder.coloenemies[0], ladder.rank_myself, "lose");
        }
    }

    [Theory]
    [InlineData(3, 45)]
    [InlineData(500, 150)]
    public void Defences_are_paid_in_the_morning_up_to_a_limit(int defences, int tokens)
    {
        Ladder();
        Ask("test/attacked", $"\"times\":{defences}");
        Calendar.Ahead += TimeSpan.FromDays(1);
        Ask("login/span");
        Assert.Equal(tokens, Read<Json_ArenaAward>(Ask("btl/colo/reward")).reward!.defense!.arenacoin);
    }

    [Answers("test/attacked")]
    internal static object Attack(Call call) => call.Player.Arena.Change().Defences = (int)call.Number("times");

    [Fact]
    public void Nobody_is_duelled_twice_a_day_or_with_a_seed_of_ones_own()
    {
        var top = Duels();
        string other = top.duel_enemies[0].fuid;
        Assert.Equal(EErrCode.Duel_CantSelect, Duel(other, top.seed - 1));
        Assert.Equal(EErrCode.Success, Duel(other, top.seed));
        Calendar.Ahead += TimeSpan.FromMinutes(5);
        Assert.Equal((top.bp - 1, 1), (Duels().bp, Duels().win_streak));
        Assert.Equal(EErrCode.Duel_CantSelect, Duel(other, Duels().seed));
    }

    [Fact]
    public void As_many_defend_as_attack_until_the_player_chooses()
    {
        var parties = Read(Ask("login")).parties;
        Assert.Equal(3, parties.Single(static party => party.ptype == "coldef").units.Length);
    }

    [Fact]
    public void Opponents_bring_their_own_bonuses()
    {
        Assert.All(Duels().duel_enemies, static enemy => Assert.NotNull(enemy.bonds));
        Assert.All(Ladder().coloenemies.SelectMany(static enemy => enemy.units).Concat(Duels().duel_enemies.SelectMany(static enemy => enemy.units)),
            static unit => Assert.True(unit.adv_dbs != null && unit.bonds != null));
    }

    [Theory]
    [InlineData(VERSUS_TYPE.Free)]
    [InlineData(VERSUS_TYPE.Friend)]
    public void Players_meet_by_a_key(VERSUS_TYPE kind) => Assert.NotEmpty(GameManager.Instance.GetVersusKey(kind)!);

    private Json_ArenaPlayers Ladder() => Read<Json_ArenaPlayers>(Ask("btl/colo"));

    private ReqDuelTop.Response Duels() => Read<ReqDuelTop.Response>(Ask("btl/duel"));

    private EErrCode Challenge(Json_ArenaPlayer other, int rank, string result) =>
        OutcomeOf("btl/colo/exec", $"'fuid':'{other.fuid}','opp_rank':{other.rank},'my_rank':{rank},'btlendparam':{{'result':'{result}'}}");

    private EErrCode Duel(string other, int seed) => OutcomeOf(new ReqBtlDuelEnd(other, BtlResultTypes.Win, 3, seed, null, null, null!));
}
