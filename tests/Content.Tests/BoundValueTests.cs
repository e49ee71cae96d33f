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
        var mail = new MailData { gifts = [Gift(new() { gold = 1200, coin = 3 }), Gift(new()), Gift(new() { iname = "UN_V2_RENN", num = 1 })] };
        Assert.Equal(LocalizedText.Get("sys.COIN") + " × 3 1,200 gold, Renn", Shown(MAIL_GIFT_STRING, mail));

        static GiftData Gift(GiftData gift)
        {
            gift.UpdateGiftTypes();
            return gift;
        }
    }

    [Theory]
    [InlineData(59 * 60 + 30, "59 min ago")]
    [InlineData(60 * 60 + 30, "1 h ago")]
    [InlineData(30 * 60 * 60, "1 d ago")]
    public void A_friends_absence_is_told_in_its_largest_unit(int seconds, string expected) =>
        Assert.Equal(expected, Shown(FRIEND_LASTLOGIN, new FriendData { LastLogin = TimeManager.FromDateTime(TimeManager.ServerTime) - seconds }));

    [Theory]
    [InlineData(TrophyConditionTypes.up_conceptcard_trust, 250, "2.5")]
    [InlineData(TrophyConditionTypes.winquest, 250, "250")]
    [InlineData(TrophyConditionTypes.winquest, 1300, "1000")]
    public void A_missions_count_stops_at_its_goal_and_trust_counts_in_hundredths(TrophyConditionTypes type, int count, string expected) =>
        Assert.Equal(expected, Shown(TROPHY_CONDITION_COUNT, new TrophyObjectiveData { Objective = new() { type = type }, Count = count, CountMax = 1000 }));

    [Theory]
    [InlineData(0, "unranked")]
    [InlineData(7, "7")]
    public void A_rival_without_a_rank_shows_the_authors_text(int rank, string expected) =>
        Assert.Equal(expected, Shown(ARENAPLAYER_RANK, new ArenaPlayer { ArenaRank = rank }));

    private string Shown<T>(ParameterTypes type, T data)
    {
        var label = widget.Add<Label>();
        label.Text = "unranked";
        DataSource.Bind(widget, data);
        var value = widget.Add<GameParameter>();
        value.ParameterType = type;
        value.UpdateValue();
        return label.Text;
    }
}
