/*
 * Follows stamina as it refills, is bought and would overflow, and reminders as they come due, by
 * moving Calendar.Ahead instead of waiting. Tests that need an empty bar ask for test/tire, which
 * spends whatever energy the player has, and then read the player back from a login answer. The
 * client's own player learns of this only where a test hands that answer to Deserialize, and
 * several tests depend on when that happens.
 */
using static VIDA.Network;

namespace Server.Tests;

public class EnergyTests : ClientTest
{
    [Fact]
    public void A_clock_that_was_a_month_ahead_stops_neither_energy_nor_the_next_days_presents()
    {
        SignIn();
        // The login and the spending both happen a month ahead, so the server has noted times that
        // lie in the future once the clock is put back.
        Calendar.Ahead = TimeSpan.FromDays(30);
        Ask("login");
        Ask("test/tire");
        var spent = Read(Ask("login")).player;

        Calendar.Ahead = TimeSpan.Zero;
        var back = Read(Ask("login")).player;
        // Back in the present, the gap to the noted time is negative: it must take no energy away,
        // and the day's coins must not come a second time.
        Assert.Equal((spent.stamina.pt, spent.coin.free), (back.stamina.pt, back.coin.free));
        Calendar.Ahead = TimeSpan.FromHours(1);
        // One hour is enough for energy to grow again; the server doesn't wait for the month to
        // pass.
        Assert.True(Read(Ask("login")).player.stamina.pt > spent.stamina.pt);
        Calendar.Ahead = TimeSpan.FromDays(1);
        int streak = Read(Ask("login")).player.logincont;
        Assert.Equal(back.logincont + 1, streak);
    }

    [Fact]
    public void Energy_that_came_back_since_the_server_noted_it_is_neither_lost_nor_counted_as_spent()
    {
        SignIn();
        Ask("test/tire");
        var player = GameManager.Instance.Player;
        player.Deserialize(Read(Ask("login")).player);
        var mission = GameManager.Instance.MasterParam.GetTrophy("MS_GREASE_1")!;
        player.SetEventBoardParam([EventBoardParam.From(new() { event_category_id = mission.CategoryParam!.iname })]);
        Calendar.Ahead = TimeSpan.FromHours(1);

        var bought = Read(Ask(new ReqBuyGold(GameManager.Instance.MasterParam.FixParam.BuyGoldCost, static _ => { })));
        // The client works out the refill by itself before it takes over the server's answer. In
        // the other order, there would be no higher local value that the answer could seem to have
        // lowered.
        player.UpdateStamina();
        int rested = player.Stamina;
        player.Deserialize(bought.player);

        // An hour gives 20 points, one for every three minutes. Both sides agree on it, and the
        // mission's counter stays at 0 because nothing was spent.
        Assert.Equal((20, 20), (rested, player.Stamina));
        Assert.Equal(0, player.TrophyData.GetTrophyCounter(mission).Count[0]);
    }

    /// <summary>
    /// The most that can be held is 999: 939 + 60 just fits, while 990 + 60 = 1050 is 51 too many.
    /// </summary>
    [Theory]
    [InlineData(939, "")]
    [InlineData(990, " 51 of that is more than the crew can hold, and is lost.")]
    public void Whoever_buys_energy_hears_how_much_of_it_would_be_lost(int energy, string warning)
    {
        SignIn();
        var player = Read(Ask("login")).player;
        player.stamina.pt = energy;
        GameManager.Instance.Player.Deserialize(player);
        Assert.StartsWith($"Restore 60 stamina for 10 gems?{warning} Still possible", GameManager.Instance.StaminaQuestion("sys.RESET_STAMINA"), StringComparison.Ordinal);
    }

    [Fact]
    public void The_window_with_food_tells_what_a_quest_lacks_and_at_home_nothing()
    {
        SignIn();
        Ask("test/tire");
        var player = GameManager.Instance.Player;
        player.Deserialize(Read(Ask("login")).player);
        GlobalVars.SelectedQuestID = "QE_ST_01_01";
        // Needs the emptied stamina from above; with a full bar nothing would be lacking and the
        // window would have nothing to tell.
        int lacking = GameManager.Instance.FindQuest("QE_ST_01_01")!.RequiredApWithPlayerLv(player.Lv) - player.Stamina;
        Assert.True(lacking > 0);

        var (before, home) = (Open(forQuest: true), Open(forQuest: false));

        Assert.Equal((true, $"{lacking} more stamina needed"), (before.QuestInfo!.Active, before.LackAp!.Text));
        Assert.False(home.QuestInfo!.Active);

        static HealAp Open(bool forQuest)
        {
            var window = Objects.Copy(AssetManager.Load<GameObject>("UI/HealAP")!).Get<HealAp>()!;
            window.Refresh(forQuest, null, is_adventure: false);
            return window;
        }
    }

    [Fact]
    public void Whoever_is_away_is_reminded_once_when_it_is_time()
    {
        // A time that has already passed leaves no reminder behind: neither the check right below
        // nor the one two minutes later finds this message.
        MyLocalNotification.SetComeBack("Too late.", -60);
        MyLocalNotification.SetComeBack("The kettle is on.", 60);
        Assert.Null(zq5.LocalNotification.TakeDue());

        Calendar.Ahead = TimeSpan.FromMinutes(2);

        Assert.Equal("The kettle is on.", zq5.LocalNotification.TakeDue()?.message);
        // TakeDue hands a message out once, so asking again at the same moment gives null.
        Assert.Null(zq5.LocalNotification.TakeDue());
    }

    [Fact]
    public void A_reminder_for_some_days_of_the_week_is_silent_on_the_others()
    {
        // Due at midnight on two weekdays. The loop below looks once a day for 14 days, so it
        // meets every weekday twice.
        zq5.LocalNotification.ScheduleWithRepeat(new() { message = "Market!", category = "market" }, 0, 0, 0,
            zq5.LocalNotification.Weekday.Sunday | zq5.LocalNotification.Weekday.Wednesday);
        HashSet<DayOfWeek> days = [];
        for (int day = 0; day < 14; day++, Calendar.Ahead += TimeSpan.FromDays(1))
            if (zq5.LocalNotification.TakeDue() is not null) days.Add(TimeManager.Device.GetUtcNow().DayOfWeek);
        // The schedule is static, so without this the reminder could come due in another test.
        zq5.LocalNotification.CancelNotificationsWithCategory("market");

        Assert.Equal([DayOfWeek.Sunday, DayOfWeek.Wednesday], days.Order());
    }

    [Fact]
    public void Food_restores_energy_and_coins_do_so_ten_times_a_day()
    {
        Boot();
        Ask("playnew", "\"permanent_id\":\"x\"");
        var before = Player();
        var bread = before.items.Single(static item => item.iname == "IT_BREAD");

        Ask("item/addstm", $"\"iid\":{bread.iid},\"num\":2");
        var fed = Player();
        Assert.Equal(before.player.stamina.pt + 40, fed.player.stamina.pt);
        Assert.Equal(bread.num - 2, fed.items.Single(static item => item.iname == "IT_BREAD").num);

        // Ten purchases pass and the eleventh is refused. They add 10 × 60 = 600 stamina and take
        // 460 free coins together; the refused one changes neither.
        for (int i = 0; i < 10; i++) Ask("item/addstmpaid");
        Assert.Contains($"\"stat\":{(int)EErrCode.AddStaminaLimit}", Ask("item/addstmpaid"));
        var rested = Player();
        Assert.Equal((fed.player.stamina.pt + 600, fed.player.coin.free - 460), (rested.player.stamina.pt, rested.player.coin.free));

        Json_PlayerDataAll Player() => Read(Ask("login"));
    }

    [Fact]
    public void Whoever_has_restored_all_that_a_day_allows_on_another_device_is_told_so()
    {
        SignIn();
        VIDA.Network.Mode = EConnectMode.Online;
        // The answers are not given to the client's player, which therefore doesn't know that the
        // day's purchases are used up, just as if another device had made them.
        for (int i = 0; i < 10; i++) Ask("item/addstmpaid");

        GameManager.Instance.ContinueBuyStamina();

        Until(static () => Visitor.Sees("can’t be bought again today"));
        // The refusal is told as a plain message; the window that offers to try again must not
        // open for it.
        Assert.Null(Objects.First<NetworkRetryWindow>());
    }
}
