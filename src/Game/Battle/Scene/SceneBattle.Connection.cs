namespace VIDA;

public partial class SceneBattle
{
    internal string mPhotonErrString = "";
    internal int mFirstContact;

    /// <summary>What the real-time service said last.</summary>
    public string PhotonErrorString => mPhotonErrString;

    /// <summary>Above 0 after a first battle together with a player.</summary>
    public int FirstContact => mFirstContact;

    public void SendBattleDamage(uint unit, long hp) => throw new NotImplementedException();
    public void ChangeMultiPlayerUnit(Unit from, Unit to) => throw new NotImplementedException();
    public bool IsMultiPlayerAuto(Unit unit) => throw new NotImplementedException();
    public bool IsMultiDisableSkill(Unit unit) => throw new NotImplementedException();
    public bool IsMultiTreasurePriority(Unit? unit) => throw new NotImplementedException();
}
