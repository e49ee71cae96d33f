namespace VIDA;

// What the party and the quest lists ask of parts that are still being written. Whoever brings the real ones deletes them here.

public partial class PhotonManager
{
    /// <summary>Nobody can meet yet.</summary>
    public static bool IsInRoom => false;

    public bool IsHost() => false;
    public int GetUnitSlotMax() => throw new NotImplementedException();
    public int GetUnitLevel() => throw new NotImplementedException();
}

