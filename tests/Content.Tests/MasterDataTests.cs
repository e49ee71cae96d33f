/*
 * Checks that the master tables come out the same from the packed file as from the readable ones,
 * and that a sheet's lines are gathered into entries. Load fills a new store each time and returns
 * it, so that two can be held side by side. Difference then walks both by reflection and returns
 * the path of the first place where they differ, or null.
 */
using System.Collections;
using System.Reflection;
using Content.Tables;
using VIDA;

namespace Content.Tests;

public sealed class MasterDataTests
{
    [Fact]
    public void Packed_and_readable_files_fill_equal_stores()
    {
        var packed = Load(new GameManager.MasterDataInBinary().Load(true, true));
        // Without a packed file the readable ones are loaded.
        var readable = Load(null);

        // Two empty stores would be equal too, so there has to be something to compare.
        Assert.NotEmpty(packed.GetAllUnits());
        Assert.Null(Difference(packed, readable, "store", []));
    }

    [Fact]
    public void A_sheet_fills_lists_from_the_lines_that_follow_an_entry()
    {
        const string head = "id  rewards.item_type:RaidRewardType  rewards.item_num\n";

        // The quotation mark repeats the id above, so its line adds a second reward to A instead
        // of starting an entry. The type in the heading turns Gold into 1 and Coin into 2.
        var rows = (JSON_RaidRewardParam[])Sheet.Parse("T", head + "A  Gold  5\n\"  Coin  7\nB").ToRecords(typeof(JSON_RaidRewardParam));

        Assert.Equal(["A", "B"], rows.Select(static row => row.id));
        Assert.Equal([(1, 5), (2, 7)], rows[0].rewards.Select(static reward => (reward.item_type, reward.item_num)));
        var fault = Assert.Throws<InvalidDataException>(() => Sheet.Parse("T", head + "A  Silver  5").ToRecords(typeof(JSON_RaidRewardParam)));
        Assert.Equal("T, line 2: A has no RaidRewardType called Silver.", fault.Message);
    }

    private static MasterParam Load(GameManager.MasterDataInBinary? binary)
    {
        Application.IsPlaying = false;
        // A new store for each call, so the one returned earlier isn't filled again.
        GameManager.Instance.mMasterParam = new MasterParam();
        var result = GameManager.Instance.ReloadMasterDataWithLanguage(GameUtility.Lang_en, binary);
        Assert.Equal((GameManager.ELoadMasterDataResult.SUCCESS, null), (result.Result, result.Exception));
        return GameManager.Instance.MasterParam;
    }

    /// <summary>Where two graphs of objects first differ. Nothing and an empty text or list count as the same.</summary>
    private static string? Difference(object? a, object? b, string path, HashSet<(object, object)> seen)
    {
        if (IsBlank(a) && IsBlank(b)) return null;
        if (a is null || b is null || a.GetType() != b.GetType()) return $"{path}: {a ?? "nothing"} and {b ?? "nothing"}";
        var type = a.GetType();
        if (type.IsPrimitive || type.IsEnum || a is string or DateTime or TimeSpan) return a.Equals(b) ? null : $"{path}: {a} and {b}";
        // A pair that was met before ends the walk, or objects that refer to each other would
        // never let it finish. Structs are boxed anew at each reading, so they aren't remembered.
        // Delegates and types aren't compared.
        if (a is Delegate or Type || !type.IsValueType && !seen.Add((a, b))) return null;
        if (a is IDictionary or IList)
        {
            // Dictionaries are compared in the order in which they list their entries, so the same
            // entries in another order count as a difference.
            object?[] left = [.. ((IEnumerable)a).Cast<object?>()], right = [.. ((IEnumerable)b).Cast<object?>()];
            if (left.Length != right.Length) return $"{path}: {left.Length} and {right.Length} entries";
            return left.Select((item, i) => Difference(item, right[i], $"{path}[{i}]", seen)).FirstOrDefault(static d => d != null);
        }
        // Goes up through the base types one by one, because reflection doesn't return a base
        // type's private fields with those of the derived type.
        for (var t = type; t != null && t != typeof(object); t = t.BaseType)
        {
            foreach (var field in t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (Difference(field.GetValue(a), field.GetValue(b), $"{path}.{field.Name}", seen) is { } difference) return difference;
            }
        }
        return null;
    }

    private static bool IsBlank(object? value) => value is null or "" or ICollection { Count: 0 };
}
