namespace VIDA.Tests.Battle.Orders;

public class TargetPlateTests : GameTest
{
    [Fact]
    public void Ailments_take_turns_on_the_plate()
    {
        var plate = new GameObject("Plate").Add<TargetPlate>();
        plate.GoCondHit = new GameObject("Ailment");
        plate.TextCondPer = new GameObject("Chance").Add<Label>();

        plate.SetAttackAction(null, 10, 5, 90, [new(EUnitCondition.Poison, 30), new(EUnitCondition.Stun, 45)]);
        Assert.Equal("30", plate.TextCondPer.Text);
        Frame(11);
        Assert.Equal("45", plate.TextCondPer.Text);
        Frame(11);
        Assert.Equal("30", plate.TextCondPer.Text);

        plate.SetNoAction(null);
        Assert.False(plate.GoCondHit.Active);
    }
}
