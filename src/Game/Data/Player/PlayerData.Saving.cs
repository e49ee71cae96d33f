/*
 * Writes the player's currencies, timed counters, units, parties, items and artifacts into a flat
 * store of named values. SavePlayerPrefsAsync does the work in steps, so that its caller can
 * spread it over time, while SavePlayerPrefs runs the same steps in one go. Nested data is
 * flattened by prefixes: a unit's key is handed down and lengthened for its jobs, and theirs for
 * equipment and abilities. Flush comes after the last value of a save.
 */
using System.Collections;
using System.Globalization;
using static VIDA.EditorPlayerPrefs;

namespace VIDA;

// Writing the player down for a tool that plays without a server. Ids lose their upper half.
public partial class PlayerData
{
    /// <summary>
    /// The first three set how many entries ForgetJob deletes, so they must cover whatever SaveJob
    /// can write, or old keys outlive a job that has shrunk.
    /// </summary>
    private const int SavedEquips = 6, SavedAbilities = 8, SavedAbilitySlots = 5, UnitsPerStep = 4;

    private (string Key, TimeRecoveryValue Value)[] SavedCounters =>
        [("Stamina", mStamina), ("CaveStamina", mCaveStamina), ("AbilRankUpCount", mAbilityRankUpCount)];

    public void InitPlayerPrefs()
    {
    }

    /// <summary>
    /// One above the highest id: 3 and 7 give 8, gaps aren't filled. A missing or empty unit list
    /// gives 1.
    /// </summary>
    public long GenerateUnitUniqueID() => (mUnits?.Select(static unit => unit.UniqueID).DefaultIfEmpty().Max() ?? 0) + 1;

    public void SavePlayerPrefs()
    {
        // MoveNext runs the code up to the next yield, so the empty body drops the pauses and
        // keeps the work.
        for (var steps = SavePlayerPrefsAsync(); steps.MoveNext();)
        {
        }
    }

    public IEnumerator SavePlayerPrefsAsync()
    {
        SetString("Version", PLAYRE_DATA_VERSION);
        SetInt("PlayerExp", mExp);
        SetInt("Gold", mGold);
        SetInt("FreeCoin", mFreeCoin);
        SetInt("PaidCoin", mPaidCoin);
        SetInt("ComCoin", mComCoin);
        SetInt("TourCoin", mTourCoin);
        SetInt("ArenaCoin", mArenaCoin);
        SetInt("MultiCoin", mMultiCoin);
        SetInt("PiecePoint", mPiecePoint);
        SetInt("UnitNum", UnitNum);
        yield return null;

        foreach (var (key, counter) in SavedCounters)
        {
            SetInt(key, counter.val);
            // The time goes under the same name plus "At", as in "StaminaAt", in a form that
            // doesn't change with the machine's culture.
            SetString(key + "At", counter.at.ToString(CultureInfo.InvariantCulture));
        }
        for (int n = 0; n < UnitNum; n++)
        {
            // Pauses before units 0, 4, 8 and so on.
            if (n % UnitsPerStep == 0) yield return null;
            SaveUnit($"Unit{n}_", mUnits![n]);
        }
        InternalSavePlayerPrefsParty();
        SaveBelongings();
        Flush();
        yield return null;
    }

    public void SavePlayerPrefsParty()
    {
        InternalSavePlayerPrefsParty();
        Flush();
    }

    private void InternalSavePlayerPrefsParty()
    {
        foreach (var (p, party) in mPartys.Index())
        {
            for (int i = 0; i < party.MAX_UNIT; i++)
            {
                SetInt($"Hensei{p}_UNIT{i}_ID", (int)party.GetUnitUniqueID(i));
                SetInt($"Hensei{p}_UNIT{i}_LEADER", i == party.LeaderIndex ? 1 : 0);
            }
        }
    }

    private void SaveBelongings()
    {
        SetInt("ItemNum", mItems?.Count ?? 0);
        // Entries of an earlier, longer list aren't deleted here, so indexes from ItemNum upwards
        // don't belong to this save.
        foreach (var (l, item) in (mItems ?? []).Index()) SaveThing($"Item{l}_", item.ItemID, item.UniqueID, "Num", item.NumNonCap);
        SetInt("ARTI_NUM", mArtifacts.Count);
        foreach (var (m, artifact) in mArtifacts.Index())
        {
            SetString($"ARTI_{m}",
                $$"""{"iid":{{artifact.UniqueID}},"exp":{{artifact.Exp}},"iname":"{{artifact.ArtifactParam!.iname}}","rare":{{artifact.Rarity}}}""");
        }
    }

    private static void SaveUnit(string key, UnitData unit)
    {
        SaveThing(key, unit.UnitParam.iname, unit.UniqueID, "Exp", unit.Exp);
        SetInt(key + "Plus", unit.AwakeLv);
        SetInt(key + "Rarity", unit.Rarity);
        // A unit without jobs still has MAX_JOB places cleared.
        for (int j = 0; j < (unit.Jobs?.Length ?? MAX_JOB); j++)
        {
            // Must precede SaveJob, which skips invalid equipment and would leave the previous
            // piece standing in that place.
            ForgetJob($"{key}Job{j}_");
            if (unit.Jobs?[j] is { } job) SaveJob($"{key}Job{j}_", job);
        }
        // The chosen job is stored by its unique id, not its index; 0 if the index finds no job.
        SetInt(key + "Select_Job", (int)(unit.Jobs?.ElementAtOrDefault(unit.JobIndex)?.UniqueID ?? 0));
    }

    private static void SaveJob(string key, JobData job)
    {
        SaveThing(key, job.JobID, job.UniqueID, "Rank", job.Rank);
        // The number is the place in the array, so skipped pieces leave gaps.
        foreach (var (e, equip) in job.Equips.Index())
            if (equip.IsValid()) SaveThing($"{key}Equip{e}_", equip.ItemID, equip.UniqueID, "Exp", equip.Exp);
        foreach (var (a, ability) in job.LearnAbilitys.Index()) SaveThing($"{key}Ability{a}_", ability.AbilityID, ability.UniqueID, "Exp", ability.Exp);
        foreach (var (s, id) in job.AbilitySlots.Index()) SetInt($"{key}Select_Ability{s}", (int)id);
        foreach (var (k, id) in job.Artifacts.Index()) SetInt($"{key}Artifact{k}_Iid", (int)id);
    }

    private static void ForgetJob(string key)
    {
        ForgetThing(key, "Rank");
        for (int e = 0; e < SavedEquips; e++) ForgetThing($"{key}Equip{e}_", "Exp");
        for (int a = 0; a < SavedAbilities; a++) ForgetThing($"{key}Ability{a}_", "Exp");
        for (int s = 0; s < SavedAbilitySlots; s++) DeleteKey($"{key}Select_Ability{s}");

        static void ForgetThing(string key, string measure) => Array.ForEach(["Iname", "Iid", measure], name => DeleteKey(key + name));
    }

    private static void SaveThing(string key, string? iname, long id, string measure, int value)
    {
        SetString(key + "Iname", iname ?? "");
        SetInt(key + "Iid", (int)id);
        SetInt(key + measure, value);
    }
}
