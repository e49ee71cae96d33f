/*
 * Checks how training data from the server is read when it is incomplete or malformed, and how
 * many units of food a refill accepts.
 */
namespace VIDA.Tests.Guilds;

public class GuildTrainingTests : GameTest
{
    [Theory]
    [InlineData("2:30", 150)]
    [InlineData("2", 0)]
    [InlineData("x:15", 15)]
    [InlineData("1:02:59", 62)]
    [InlineData(null, 0)]
    public void A_training_lasts_hours_and_minutes(string? text, int minutes)
    {
        var trainee = new GuildTrainingUnit();
        trainee.Deserialize(new() { training_time = text! });
        // It takes at least two parts: "2" alone gives 0. An unreadable hour counts as 0, and a
        // third part is ignored, so "1:02:59" is 62 minutes.
        Assert.Equal(minutes, trainee.TrainingTime.TotalMinutes);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("soon")]
    public void A_period_without_a_readable_end_stays_open(string? end)
    {
        var (period, campaign) = (new GuildTrainingUnitPeriod(), new GuildTrainingCampaign());
        period.Deserialize(new() { end_at = end! });
        campaign.Deserialize(new() { end_at = end! });
        Assert.Equal((DateTime.MaxValue, DateTime.MaxValue), (period.EndAt, campaign.EndAt));
    }

    [Theory]
    [InlineData(9, 30, 2)]
    [InlineData(9, 0, 4)]
    [InlineData(1, 0, 1)]
    public void A_refill_takes_no_more_than_helps_but_keeps_what_was_chosen(int wanted, int need, int taken)
    {
        var food = new GuildTrainingEnergyCharge.EnergyChargeData("food", EnergyValue: 25, Amount: 10) { UseNum = 4 };
        // Starting from 4 chosen: a need of 30 at 25 apiece allows 2. With no need left, 9 is held
        // at the 4 already chosen, but going down to 1 is still possible.
        food.Choose(wanted, need);
        Assert.Equal(taken, food.UseNum);
    }
}
