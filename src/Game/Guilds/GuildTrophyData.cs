/*
 * Takes over the counts that the server sends for guild missions, announces those newly finished
 * and keeps HasRewards in step with them.
 */
namespace VIDA;

/// <summary>Progress in the guild's missions. Only the server counts it.</summary>
public partial class GuildTrophyData : TrophyBase
{
    public bool HasRewards { get; private set; }

    public void OverwriteGuildTrophyProgress(JSON_TrophyProgress[]? progress, bool notify)
    {
        if (progress is null) return;
        foreach (var told in progress.OfType<JSON_TrophyProgress>())
        {
            if (GameManager.Instance.MasterParam.GetGuildTrophy(told.iname) is not { } mission)
            {
                DebugUtility.LogWarning("存在しないミッション:" + told.iname);
                continue;
            }
            var state = GetTrophyCounter(mission);
            // Has to be read before Setup, which writes over this state. Comparing before and
            // after means that a mission already done isn't announced again with the next answer.
            bool wasDone = state.IsEnded || state.IsCompleted;
            state.Setup(mission, told);
            if (notify && !wasDone && state.IsClaimable) NotifyList.PushTrophy(mission);
        }
        UpdateHasRewards();
    }

    /// <summary>
    /// HasRewards is a stored answer, so it has to be worked out again whenever a state has
    /// changed.
    /// </summary>
    public void UpdateHasRewards() => HasRewards = GetCompletedTrophiesCount() > 0;
}
