/*
 * Binds a data object to a game object, adds a GameParameter of one ParameterType, lets it update
 * and checks what came out. Shown reads the text of a label on the shared widget, PictureOf the
 * index of the picture a gauge has chosen. The tables are loaded before the widget is made. xUnit
 * makes a new instance for each case, so no case meets another's label or binding.
 */
using VIDA;
using static VIDA.ParameterTypes;

namespace Content.Tests;

/// <summary>Values that are put into words, with the world's own texts and tables.</summary>
public sealed class BoundValueTests : WorldTest
{
    private readonly GameObject widget;

    // Made after the base has set the game playing: what is made before never wakes.
    public BoundValueTests()
    {
        LoadTables();
        widget = new("Widget", typeof(RectTransform));
    }

    public override void Dispose()
    {
        Objects.DestroyNow(widget);
        base.Dispose();
    }

    [Fact]
    public void A_mail_names_its_gifts_in_their_order_and_passes_over_empty_ones()
    {
        // Things within one gift are parted by a space and gifts by a comma; the empty gift in the
        // middle must not leave a second comma.
        var mail = new MailData { gifts = [Gift(new() { gold = 1200, coin = 3 }), Gift(new()), Gift(new() { iname = "UN_V2_RENN", num = 1 })] };
        Assert.Equal(LocalizedText.Get("sys.COIN") + " × 3 1,200 gold, Renn", Shown(MAIL_GIFT_STRING, mail));

        static GiftData Gift(GiftData gift)
        {
            gift.UpdateGiftTypes();
            return gift;
        }
    }

    /// <summary>
    /// 3,570 seconds hold 59 whole minutes, 3,630 one whole hour, and 30 hours one whole day, with
    /// the other six dropped.
    /// </summary>
    [Theory]
    [InlineData(59 * 60 + 30, "59 min ago")]
    [InlineData(60 * 60 + 30, "1 h ago")]
    [InlineData(30 * 60 * 60, "1 d ago")]
    public void A_friends_absence_is_told_in_its_largest_unit(int seconds, string expected) =>
        Assert.Equal(expected, Shown(FRIEND_LASTLOGIN, new FriendData { LastLogin = TimeManager.FromDateTime(TimeManager.ServerTime) - seconds }));

    /// <summary>
    /// Trust is divided by 100, so 250 reads 2.5. A count of 1,300 is cut to CountMax and reads
    /// 1,000.
    /// </summary>
    [Theory]
    [InlineData(TrophyConditionTypes.up_conceptcard_trust, 250, "2.5")]
    [InlineData(TrophyConditionTypes.winquest, 250, "250")]
    [InlineData(TrophyConditionTypes.winquest, 1300, "1,000")]
    public void A_missions_count_stops_at_its_goal_and_trust_counts_in_hundredths(TrophyConditionTypes type, int count, string expected) =>
        Assert.Equal(expected, Shown(TROPHY_CONDITION_COUNT, new TrophyObjectiveData { Objective = new() { type = type }, Count = count, CountMax = 1000 }));

    [Theory]
    [InlineData(0, "unranked")]
    [InlineData(7, "7")]
    public void A_rival_without_a_rank_shows_the_authors_text(int rank, string expected) =>
        Assert.Equal(expected, Shown(ARENAPLAYER_RANK, new ArenaPlayer { ArenaRank = rank }));

    /// <summary>
    /// The two gauges differ on the borders: at exactly 60 the first shows picture 0 and the second
    /// already 1; at exactly 30 they show 1 and 2.
    /// </summary>
    [Theory]
    [InlineData(61, 0, 0)]
    [InlineData(60, 0, 1)]
    [InlineData(59, 1, 1)]
    [InlineData(30, 1, 2)]
    [InlineData(29, 2, 2)]
    public void A_boss_s_colour_tells_how_much_health_is_left(int percent, int hunted, int raided)
    {
        var master = GameManager.Instance.MasterParam;
        var boss = master.GetRaidBossAll(master.GetActiveRaidPeriod()!.Id)[0];
        var prey = new RaidBossInfo();
        prey.Deserialize(new() { boss_id = boss.Id, round = 1, current_hp = boss.CalcMaxHP(1) / 100 * percent });
        Assert.Equal((hunted, raided), (PictureOf(RAID_HP_GAUGE_COLOR, prey), PictureOf(GUILDRAID_HP_GAUGE_COLOR, new GuildRaidBossInfo { CurrentHP = percent, MaxHP = 100 })));

        int PictureOf<T>(ParameterTypes type, T data)
        {
            var mark = new GameObject("Mark", typeof(RectTransform));
            mark.Transform.SetParent(widget.Transform, false);
            var pictures = mark.Add<ImageArray>();
            // The sprites may stay null, as only the index is read.
            pictures.Images = new Sprite[3];
            DataSource.Bind(mark, data);
            var value = mark.Add<GameParameter>();
            value.ParameterType = type;
            value.UpdateValue();
            return pictures.ImageIndex;
        }
    }

    private string Shown<T>(ParameterTypes type, T data)
    {
        var label = widget.Add<Label>();
        // Set before the update, because rank 0 must leave the label's text as it was.
        label.Text = "unranked";
        DataSource.Bind(widget, data);
        var value = widget.Add<GameParameter>();
        value.ParameterType = type;
        value.UpdateValue();
        return label.Text;
    }
}
