namespace VIDA;

/// <summary>The party for a tower's floor. It needs a leader, and those who have fallen stay behind.</summary>
public class TowerPartyWindow : PartyWindow2
{
    protected override bool CheckMember(int numMainUnits)
    {
        if (numMainUnits > 0 && CurrentParty!.Units[0] is null) return ContestParts.Refuse("sys.LEADERNOTSET");
        if (CurrentParty!.Units.Any(TowerResuponse.IsDied_PlayerUnit)) return ContestParts.Refuse("sys.ERROR_TOWER_DEAD_UNIT");
        return base.CheckMember(numMainUnits);
    }
}
