/*
 * Asks five flow nodes about a loaned unit, while the loan runs and 30 days later, with and
 * without the unit in the player's hands. Each node answers through one of the pins 111, 112 and
 * 113, which the recorder notes under the node's name, so one string holds all the answers in the
 * order of the questions.
 */
namespace VIDA.Tests.Units;

public class RentalTests : UnitTest
{
    public RentalTests()
    {
        Recorder.Seen.Clear();
        Json.UnitRental =
        [
            new JSON_UnitRentalParam { iname = "RT", unit = "UN_ROVAN", begin_at = "2027-01-01 00:00:00", end_at = "2027-02-01 00:00:00", pt_max = 400 },
        ];
    }

    [Theory]
    [InlineData(0, false, "Exist:111 Enter:111 Have:112 Leave:112 Max:113")]
    [InlineData(0, true, "Exist:111 Enter:112 Have:111 Leave:112 Max:112")]
    [InlineData(30, true, "Exist:112 Enter:112 Have:111 Leave:111 Max:113")]
    [InlineData(30, false, "Exist:112 Enter:112 Have:112 Leave:112 Max:113")]
    public void Screens_learn_how_a_loan_stands(int days, bool lent, string expected)
    {
        Network.SetServerTime(Noon + days * 86400L);
        LoadMaster();
        var record = Record();
        (record.rental, record.rental_iname, record.favpoint) = (1, "RT", 150);
        if (lent) Player.Deserialize([record]);

        Ask<FlowNode_CheckUnitRentalDateExist>("Exist");
        Ask<FlowNode_CheckUnitRentalEnter>("Enter");
        Ask<FlowNode_CheckUnitRentalHave>("Have");
        Ask<FlowNode_CheckUnitRentalLeave>("Leave");
        // With the expiry checked, the same unit gives 113 once the 30 days have passed.
        Ask<FlowNode_CheckUnitRentalMaxFavorite>("Max", node => node.IsCheckExpire = true);

        Assert.Equal(expected, string.Join(' ', Recorder.Seen));
    }

    private static void Ask<T>(string name, Action<T>? set = null) where T : FlowNode
    {
        var node = new GameObject(name).Add<T>();
        set?.Invoke(node);
        foreach (int pin in new[] { 111, 112, 113 }) node.To(pin, Recorder.New(name), pin);
        node.Activate(1);
    }
}
