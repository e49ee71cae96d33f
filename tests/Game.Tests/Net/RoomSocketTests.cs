namespace VIDA.Tests;

public class RoomSocketTests
{
    /// <summary>Nobody reads here, as when a member has stopped.</summary>
    [Theory]
    [InlineData(1_000_000, 17)]
    [InlineData(10, 8192)]
    public void Whoever_stops_reading_is_let_go_before_memory_fills(int size, int most)
    {
        var socket = new RoomSocket();
        var frame = new RoomFrame(RoomVerb.Raise) { Name = new string('x', size) };
        int waiting = 0;
        while (waiting <= most && socket.Send(frame)) waiting++;
        Assert.InRange(waiting, 1, most);
        Assert.False(socket.Send(new RoomFrame(RoomVerb.Leave)));
    }
}
