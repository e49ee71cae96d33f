/*
 * Merges mission progress sent by the server into the player's counters. Entries are matched to
 * missions by iname, and unknown missions are skipped. One path leaves the merging to the state's
 * Setup, the other writes capped counts itself; both push a notice when a mission becomes
 * completed.
 */
namespace VIDA;

/// <summary>Progress in the player's own missions.</summary>
public partial class TrophyData : TrophyBase
{
    /// <summary>Takes over what a server's answer says about missions.</summary>
    public void OverwriteTrophyProgress(JSON_TrophyProgress[]? trophyProgressList)
    {
        foreach (var prog in trophyProgressList ?? [])
        {
            if (prog == null) continue;
            if (GameManager.Instance.MasterParam.GetTrophy(prog.iname) is not { } trophy)
            {
                DebugUtility.LogWarning("存在しないミッション:" + prog.iname);
                continue;
            }
            var state = GetTrophyCounter(trophy);
            // Read before Setup changes the state, so only a mission completed by this very entry
            // is announced.
            bool open = !state.IsEnded && !state.IsCompleted;
            state.Setup(trophy, prog);
            if (open && state.IsCompleted) NotifyList.PushTrophy(trophy);
        }
    }

    public void RegistTrophyStateDictByProgExtra(JSON_TrophyProgress[]? progs)
    {
        foreach (var prog in progs ?? [])
            if (GameManager.Instance.MasterParam.GetTrophy(prog.iname) is { } trophy) RegistTrophyStateDictByProgExtra(trophy, prog);
    }

    public void RegistTrophyStateDictByProgExtra(TrophyParam trophy, JSON_TrophyProgress prog)
    {
        var state = GetTrophyCounter(trophy, true);
        if (state.IsCompleted) return;
        // The shortest of the three arrays sets the limit: 3 objectives with 2 points sent write 2
        // counters, and null points write none.
        int counts = Math.Min(Math.Min(trophy.Objectives.Length, prog.pts?.Length ?? 0), state.Count.Length);
        for (int i = 0; i < counts; i++) state.Count[i] = Math.Min(prog.pts![i], trophy.Objectives[i].ival);
        if (state.IsCompleted && trophy.DispType == TrophyDispType.Award) NotifyList.PushAward(trophy);
        state.StartYMD = prog.ymd;
        state.IsDirty = true;
        state.IsEnded = prog.rewarded_at != 0;
    }
}
