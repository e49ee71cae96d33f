/*
 * Builds the categories first and the missions after them, because each mission then looks up its
 * category by hash code. The results go into the caller's ref parameters, and a table whose JSON
 * is null leaves its parameter as it was.
 */
namespace VIDA;

/// <summary>Reads guild missions and their groups together.</summary>
public static partial class GuildTrophyMasterParam
{
    /// <summary>Without a language the texts stay as the data has them.</summary>
    public static void Deserialize(
        string? language, ref GuildTrophyParam[]? trophies, ref TrophyCategoryParam[]? categories,
        ref Dictionary<string, GuildTrophyParam>? inames, JSON_TrophyParam[]? trophy_json, JSON_TrophyCategoryParam[]? category_json)
    {
        // Stays empty when no category data came; the missions then get null as their category.
        var byHash = new Dictionary<int, TrophyCategoryParam>();
        if (category_json != null)
        {
            categories = MasterRows.Accepted<TrophyCategoryParam, JSON_TrophyCategoryParam>(
                category_json, (param, row) => language == null ? param.Deserialize(row) : param.Deserialize(language, row));
            // If two categories share a hash code, the first one is kept.
            foreach (var category in categories) byHash.TryAdd(category.hash_code, category);
        }
        if (trophy_json == null) return;
        trophies = MasterRows.Accepted<GuildTrophyParam, JSON_TrophyParam>(
            trophy_json, (param, row) => language == null ? param.Deserialize(row) : param.Deserialize(language, row));
        inames = new Dictionary<string, GuildTrophyParam>(trophies.Length);
        foreach (var trophy in trophies)
        {
            trophy.CategoryParam = byHash.GetValueOrDefault(trophy.category_hash_code);
            // A repeated iname keeps the first mission here, where an indexer would put the last
            // in its place. The array still holds both.
            inames.TryAdd(trophy.iname, trophy);
        }
    }
}
