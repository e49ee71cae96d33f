namespace VIDA.Tests.Battle.Hud;

public class GaugeTests : GameTest
{
    [Fact]
    public void A_gauge_shows_its_colours_by_their_weights()
    {
        var gauge = Gauge(width: 110, border: 5);
        gauge.Colors = [new(255, 0, 0, 1), new(0, 0, 255, 3)];
        gauge.UpdateValue(0.5f);

        var mesh = new UiMesh();
        gauge.BuildMesh(mesh);
        Assert.Equal([-55, -50, -37.5f, 0], Enumerable.Range(0, 4).Select(i => mesh[i * 4].Position.X)); // end, red, blue, end
        Assert.Equal([255, 255, 0, 0], Enumerable.Range(0, 4).Select(i => (int)mesh[i * 4].Color.R));
        Assert.Equal(5, mesh[13].Position.X);
    }

    [Theory]
    [InlineData(50, 0, 0)]
    [InlineData(150, 100, 1)]
    [InlineData(1, 4, 0.25f)]
    public void A_share_of_nothing_is_nothing(long current, long max, float shown)
    {
        var gauge = Gauge(100, 0);
        gauge.AnimateRangedValue(current, max, 0);
        Assert.Equal(shown, gauge.Value);
        Assert.False(gauge.IsAnimating);
    }

    [Theory]
    [InlineData(1, BattleUnitDetail.eFluctChk.DEFAULT, BattleUnitDetail.eBudFluct.NONE)]
    [InlineData(2, BattleUnitDetail.eFluctChk.DEFAULT, BattleUnitDetail.eBudFluct.UP_S)]
    [InlineData(21, BattleUnitDetail.eFluctChk.DEFAULT, BattleUnitDetail.eBudFluct.UP_M)]
    [InlineData(-51, BattleUnitDetail.eFluctChk.DEFAULT, BattleUnitDetail.eBudFluct.DW_L)]
    [InlineData(5, BattleUnitDetail.eFluctChk.ELEMENT, BattleUnitDetail.eBudFluct.NONE)]
    [InlineData(-46, BattleUnitDetail.eFluctChk.ELEMENT, BattleUnitDetail.eBudFluct.DW_L)]
    public void Small_changes_arent_worth_a_mark(int percent, BattleUnitDetail.eFluctChk check, BattleUnitDetail.eBudFluct grade) =>
        Assert.Equal(grade, BattleUnitDetail.ExchgBudFluct(percent, check));

    private static GradientGauge Gauge(float width, float border)
    {
        var gauge = new GameObject("Gauge", typeof(RectTransform)).Add<GradientGauge>();
        ((RectTransform)gauge.Transform).SizeDelta = new(width, 10);
        gauge.Sprite = new(new Texture2D(30, 10), border: new(border, 0, border, 0));
        return gauge;
    }
}
