namespace VIDA;

/// <summary>Those who have fought the boss already make room. Only when nobody is left in front does the window choose others.</summary>
public class WorldRaidPartyWindow : PartyWindow2
{
    protected override void LoadTeam(EditPartyTypes type)
    {
        base.LoadTeam(type);
        var team = CurrentParty!;
        UnitData?[] rested = [.. team.Units.Select(static unit => unit is null || WorldRaidBossManager.HasFought(unit) ? null : unit)];
        int front = team.PartyData.MAX_MAINMEMBER;
        rested = [.. rested.Take(front).OrderBy(static unit => unit is null), .. rested.Skip(front)]; // somebody leads
        if (rested.Take(front).All(static unit => unit is null))
        {
            WorldRaidBossManager.FreshUnits.Where(unit => !rested.Contains(unit)).OrderByDescending(static unit => unit.CalcTotalParameter()).Take(front).ToArray().CopyTo(rested, 0);
        }
        team.SetUnits(rested);
    }

    protected override bool CheckMember(int numMainUnits) =>
        base.CheckMember(numMainUnits) && (CurrentParty!.Units[0] is not null || ContestParts.Refuse("sys.LEADERNOTSET"));
}
