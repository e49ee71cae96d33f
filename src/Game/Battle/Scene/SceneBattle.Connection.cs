namespace VIDA;

public partial class SceneBattle
{
    internal string mPhotonErrString = "";
    internal int mFirstContact;

    /// <summary>What the real-time service said last.</summary>
    public string PhotonErrorString => mPhotonErrString;

    /// <summary>Above 0 after a first battle together with a player.</summary>
    public int FirstContact => mFirstContact;
}
