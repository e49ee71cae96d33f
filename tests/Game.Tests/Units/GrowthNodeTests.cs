/*
 * Drives FlowNode_SelectUnit against a player who was given one unit, then checks the output pin
 * that fired and the ids left in GlobalVars.
 */
namespace VIDA.Tests.Units;

public class GrowthNodeTests : UnitTest
{
    [Theory]
    [InlineData("UN_ROVAN", "JB_SWORD", false, "1:1", 7, 70)]
    [InlineData("UN_ROVAN", "JB_BOW", false, "1:1", 7, 0)]
    [InlineData("UN_ROVAN", "JB_BOW", true, "1:1", 7, 5)]
    [InlineData("UN_NOBODY", "JB_SWORD", false, "2:1", 0, 0)]
    [InlineData("UN_NOBODY", "JB_SWORD", true, "2:1", 5, 5)]
    public void A_unit_is_selected_with_a_job(string unit, string job, bool keeps, string way, long selectedUnit, long selectedJob)
    {
        Give();
        // Both ids start at 5, which the record doesn't use, so an expected 5 means the old
        // selection stayed and 0 means it was cleared.
        GlobalVars.SelectedUnitUniqueID.Set(5);
        GlobalVars.SelectedJobUniqueID.Set(5);
        var node = Graphs.Node<FlowNode_SelectUnit>(1, 2);
        (node.UnitID, node.JobID, node.SelectJob, node.KeepSelection) = (unit, job, true, keeps);

        node.Activate(0);

        Assert.Equal([way], Recorder.Seen);
        Assert.Equal((selectedUnit, selectedJob), (GlobalVars.SelectedUnitUniqueID.Get(), GlobalVars.SelectedJobUniqueID.Get()));
    }

    private void Give()
    {
        Recorder.Seen.Clear();
        LoadMaster();
        Player.Deserialize([Record()]);
    }
}
