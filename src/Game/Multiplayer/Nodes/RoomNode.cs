namespace VIDA;

/// <summary>A node that works on the player's room. One that has to wait for the service does so in a task of steps, one a frame.</summary>
public abstract class RoomNode : FlowNode
{
    private IEnumerator<int?>? steps;

    protected static PhotonManager Room => PhotonManager.Instance;
    protected static GameManager Hub => GameManager.Instance;
    protected static PhotonRoomData? RoomData => Room.GetCurrentRoom()?.data;
    protected static PhotonPlayerData? Self => Room.GetSelfPlayerParameter()?.data;
    protected static IEnumerable<PhotonPlayerParameter> Others => Room.GetCurrentRoomPlayerList().Where(static one => !one.IsEqual(Room.GetSelfPlayerParameter()));
    protected static IEnumerable<PhotonPlayerParameter> Blocked => Others.Where(static one => GlobalVars.BlockList.Contains(one.data.UID));

    /// <param name="work">Yields nothing to wait for a frame, or the output that ends it.</param>
    protected void Run(IEnumerable<int?> work)
    {
        if (steps is not null) return;
        (steps, Enabled) = (work.GetEnumerator(), true);
    }

    protected override void Update()
    {
        if (steps is null || !steps.MoveNext() || steps.Current is not { } pin) return;
        (steps, Enabled) = (null, false);
        ActivateOutputLinks(pin);
    }

    protected static void Publish(PhotonPlayerData.PlayerState state)
    {
        if (Self is not { } self) return;
        self.state = state;
        Room.SetPlayerData(self);
    }
}
