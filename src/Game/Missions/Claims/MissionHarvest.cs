namespace VIDA;

/// <summary>What one click on "Collect all" brings. Some missions open others when they are paid: those follow at once, and the player reads of everything together.</summary>
internal sealed class MissionHarvest
{
    private RewardData brought = new();

    public void Begin() => brought = new();

    /// <summary>After a payment: chooses what has followed from it, or announces the sum if nothing has.</summary>
    public bool GoesOn(List<TrophyParam> followed)
    {
        if (GlobalVars.LastReward.Get() is { } paid) brought.Add(paid);
        if (MissionChoice.Select(followed)) return true;
        MissionChoice.Announce(brought);
        return false;
    }
}
