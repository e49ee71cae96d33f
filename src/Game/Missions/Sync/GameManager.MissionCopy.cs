/*
 * Keeps the last mission report in the device's preferences and merges it back after the sign-in.
 * SaveUpdateTrophyList writes it as encrypted JSON; LoadUpdateTrophyList reads it through
 * ReadSavedReport and compares each entry with the known state. Entries that are further along
 * become dirty states, which the next report picks up.
 */
using Jx;

namespace VIDA;

// The last report stays on the device, in case the game ends before the server has it.
public partial class GameManager
{
    private const int SAVE_UPDATE_TROPHY_LIST_ENCODE_KEY = 0x7E55;

    /// <summary>
    /// The text last written or read, kept so that an unchanged report isn't written again.
    /// </summary>
    private string? mSavedUpdateTrophyListString;

    public void SaveUpdateTrophyList(List<TrophyState>? states)
    {
        // With nothing to report the text is null, and that replaces an older copy, so settled
        // progress doesn't come back.
        string? text = states is { Count: > 0 } ? $"{{\"trophyprogs\":[{string.Join(',', states.OfType<TrophyState>().Select(Entry))}]}}" : null;
        if (text == mSavedUpdateTrophyListString) return;
        string stored = Convert.ToBase64String(MyEncrypt.Encrypt(SAVE_UPDATE_TROPHY_LIST_ENCODE_KEY, text) ?? []);
        PlayerPrefsUtility.SetString(PlayerPrefsUtility.SAVE_UPDATE_TROPHY_LIST_KEY, stored, true);
        mSavedUpdateTrophyListString = text;
        DebugUtility.LogWarning("SaveTrophy:" + (text ?? "null"));

        static string Entry(TrophyState state)
        {
            string counts = state.Count is null ? "" : $",\"pts\":[{string.Join(',', state.Count)}]";
            return $"{{\"iname\":\"{state.iname}\"{counts},{WebAPI.KeyValueToString("ymd", state.StartYMD)}}}";
        }
    }

    public void LoadUpdateTrophyList()
    {
        if (!PlayerPrefsUtility.HasKey(PlayerPrefsUtility.SAVE_UPDATE_TROPHY_LIST_KEY) || ReadSavedReport() is not { Length: > 0 } entries) return;
        var missions = mPlayer.TrophyData;
        foreach (var entry in entries)
        {
            if (entry?.iname is null || mMasterParam.GetTrophy(entry.iname) is not { IsNewTrophyType: false } trophy) continue;
            var known = missions.TrophyStatesList.Find(state => state.iname == entry.iname);
            // A mission without a state has nothing to compare with, so its entry is taken as it
            // is. The check for null has to stand here, because the comparison answers false for a
            // null state.
            if (known != null && !IsSavedUpdateTrophyStateNeedToSend(known, entry.ymd, entry.pts, entry.rewarded_at != 0)) continue;
            var state = missions.GetTrophyCounter(trophy);
            state.Setup(trophy, entry);
            // Without this mark CreateUpdateTrophyList would leave the restored progress out.
            state.IsDirty = true;
            DebugUtility.LogWarning($"LoadSavedTrophy: {entry.iname} / {trophy.Name}");
        }
        missions.UpdateTrophyStates();
    }

    /// <summary>Whether what the device kept is further along than what the server knows.</summary>
    public bool IsSavedUpdateTrophyStateNeedToSend(TrophyState? serverState, int ymd, int[]? pts, bool isEnded)
    {
        if (serverState == null || mMasterParam.GetTrophy(serverState.iname)?.Objectives is not { } objectives) return false;
        // Counts are compared objective by objective, so a differing number of them rules the
        // saved entry out.
        if (pts?.Length != objectives.Length || serverState.Count.Length != objectives.Length) return false;
        // The first difference decides: a later start day, then being ended, then being completed,
        // then the sum of the counts. For the same day with neither side complete, 1 and 3 on the
        // device beat 2 and 0 on the server, as 4 is more than 2.
        if (serverState.StartYMD != ymd) return serverState.StartYMD < ymd;
        if (serverState.IsEnded || isEnded) return !serverState.IsEnded;
        bool complete = Array.TrueForAll(objectives, objective => pts[objective.index] >= objective.RequiredCount);
        if (complete || serverState.IsCompleted) return !serverState.IsCompleted;
        return pts.Sum() > serverState.Count.Sum();
    }

    /// <summary>A copy that can't be read is as good as none.</summary>
    private JSON_TrophyProgress[]? ReadSavedReport()
    {
        // Differs from null on purpose: if reading fails, the next save writes even when it has
        // nothing to report, and so replaces the unreadable copy.
        mSavedUpdateTrophyListString = "";
        try
        {
            byte[] stored = Convert.FromBase64String(PlayerPrefsUtility.GetString(PlayerPrefsUtility.SAVE_UPDATE_TROPHY_LIST_KEY) ?? "");
            if (stored.Length == 0) return null;
            mSavedUpdateTrophyListString = MyEncrypt.Decrypt(SAVE_UPDATE_TROPHY_LIST_ENCODE_KEY, stored)!;
            return JSONParser.parseJSONObject<JSON_TrophyResponse>(mSavedUpdateTrophyListString)?.trophyprogs;
        }
        catch (Exception e)
        {
            DebugUtility.LogWarning("The copy of the last mission report can't be read: " + e.Message);
            return null;
        }
    }
}
