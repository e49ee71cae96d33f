namespace VIDA.Tests.App;

public sealed class TimeRecoveryTests : GameTest
{
    /// <summary>The machine's clock may have been ahead when a step began, and is put right while the game runs.</summary>
    [Theory]
    [InlineData(150, 12, 30)]
    [InlineData(0, 10, 60)]
    [InlineData(-3600, 10, 60)]
    public void A_counter_gains_in_whole_steps_and_never_loses(int begunBefore, int value, int next)
    {
        Network.ServerTime = 1_800_000_000;
        var stamina = new TimeRecoveryValue { val = 10, valMax = 100, interval = 60, at = Network.GetServerTime() - begunBefore };
        stamina.Update();
        Assert.Equal((value, next), (stamina.val, stamina.GetNextRecoverySec()));
    }
}
