using VIDA;

namespace Game.Tests;

public class BulkSkipPlanTests
{
    [Theory]
    [InlineData(100, "3 2 1")]
    [InlineData(46, "3 2")]
    [InlineData(41, "3 1")] // the cheap one behind would fit, but the order holds
    [InlineData(9, "")]
    public void Stamina_goes_to_the_first_quests(int stamina, string runs)
    {
        var plan = new BulkSkipPlan([new("a", 3, 10, "t", 0, 0), new("b", 2, 8, "t", 0, 0), new("c", 1, 2, "u", 0, 0)]).Squeezed(stamina);
        Assert.Equal(runs, string.Join(' ', plan.Targets.Select(static target => target.Count)));
        Assert.Equal(plan.Runs, plan.Tickets.Sum(static ticket => ticket.Count));
    }
}
