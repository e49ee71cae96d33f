namespace VIDA;

/// <summary>Leaves missions where a claim node looks for them, and their rewards where the reward window does.</summary>
internal static class MissionChoice
{
    /// <summary>False, after telling the player, for a mission whose time is over.</summary>
    public static bool Select(TrophyParam trophy)
    {
        if (trophy.IsOutdated)
        {
            UIUtility.NegativeSystemMessage("", LocalizedText.Get("sys.TROPHY_OUTDATED"), null);
            return false;
        }
        SelectOnly(trophy);
        Announce(new RewardData(trophy));
        return true;
    }

    /// <summary>What an earlier claim of several left behind when it failed must not be sent instead.</summary>
    public static void SelectOnly(TrophyParam trophy)
    {
        GlobalVars.SelectedTrophy.Set(trophy.iname);
        GlobalVars.SelectedTrophies = null;
    }

    /// <summary>False, and nothing changes, when there are none.</summary>
    public static bool Select(List<TrophyParam> trophies)
    {
        if (trophies.Count == 0) return false;
        var reward = new RewardData();
        trophies.ForEach(reward.AddReward);
        GlobalVars.SelectedTrophy.Set(null);
        GlobalVars.SelectedTrophies = trophies.ConvertAll(static trophy => trophy.iname);
        Announce(reward);
        return true;
    }

    public static void Announce(RewardData reward)
    {
        GlobalVars.LastReward.Set(reward);
        GlobalVars.UnitGetReward = new UnitGetParam(reward.Items.ToArray());
    }
}
