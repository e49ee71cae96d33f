/*
 * Builds complete sign-in tables from two sources that share a type name: the server gives the
 * player's counts and days, the data files give rewards and looks. Create reads the files and
 * calls Join for each server table; Join lets Describe build the table and then copies the
 * server's values into it. Describe puts numbered rows in order through Ordered and turns them
 * into rewards with Day or PremiumDay. Nothing is cached, so each call of Create reads the files
 * again.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace VIDA;

/// <summary>Joins what the server tells about a sign-in table with its description in the data files.</summary>
public static class LoginBonusTables
{
    /// <summary>
    /// The order matters, because Describe takes the first file that has the type.
    /// </summary>
    private static readonly string[] Files = ["Data/CountupBonusTable", "Data/PremiumLoginBonus", "Data/MonthlyBonusTable"];

    public static List<Dictionary<string, object>> ReadFiles() => ReadFiles(AssetManager.LoadTextData);

    /// <summary>
    /// A file that is missing or cannot be parsed is left out, and the others still count.
    /// </summary>
    public static List<Dictionary<string, object>> ReadFiles(Func<string, string?> load) =>
        [.. Files.Select(file => LoginBonusJsonParser.Deserialize(load(file))).OfType<Dictionary<string, object>>()];

    public static Json_LoginBonusTable[]? Create(
        Json_LoginBonusTable[]? originals, out Json_LoginBonusTable? premiumTable, Json_LoginBonusTable? premium = null)
    {
        premiumTable = null;
        // Without server tables or any readable file the result is null, and premiumTable stays
        // null too.
        if (originals == null || ReadFiles() is not { Count: > 0 } files) return null;
        if (premium != null) premiumTable = Join(files, premium);
        // Tables without a usable description drop out, so the result can be shorter than
        // originals and must be matched by type, not by index.
        return [.. originals.Select(original => Join(files, original)).OfType<Json_LoginBonusTable>()];
    }

    public static Json_LoginBonusTable? Join(List<Dictionary<string, object>> files, Json_LoginBonusTable original)
    {
        DebugUtility.Log($"[{original.type}] のログインボーナステーブル生成開始");
        if (Describe(files, original.type) is not { } table) return null;
        (table.count, table.lastday) = (original.count, original.lastday);
        (table.login_days, table.remain_recover) = (original.login_days, original.remain_recover);
        DebugUtility.Log($"[{original.type}] のログインボーナス生成完了");
        return table;
    }

    /// <summary>The first file that describes the table counts. A faulty description gives no table.</summary>
    public static Json_LoginBonusTable? Describe(List<Dictionary<string, object>> files, string type)
    {
        // An entry counts only if it is itself a tree; a plain value under this type is passed
        // over, and the search goes on in the next file.
        var description = files.Select(file => file.GetValueOrDefault(type)).OfType<Dictionary<string, object>>().FirstOrDefault();
        if (description == null)
        {
            DebugUtility.LogError($"ログインボーナスの[{type}] が見つかりません。");
            return null;
        }
        var table = new Json_LoginBonusTable { type = type, prefab = Get<string>(description, "prefab")!, max_recover = Number(description, "recover") };
        // Only the month of the start date is used; without a date, current_month keeps its
        // default.
        if (Get<string>(description, "begin") is { } begin) table.current_month = MasterDate.Parse(begin).Month;
        if (Get<Dictionary<string, object>>(description, "units") is { } units)
        {
            if (Ordered<string>(units) is not { } inames)
            {
                DebugUtility.LogError($"[{type}] のフォーマットエラー: unitsのキーは整数値、値は文字列を設定してください。");
                return null;
            }
            table.bonus_units = inames;
        }
        if (Get<Dictionary<string, object>>(description, "table") is not { } rows)
        {
            DebugUtility.LogError($"[{type}] のフォーマットエラー: tableが見つかりません。");
            return null;
        }
        // Ordered has already logged what is wrong with the rows.
        if (Ordered<Dictionary<string, object>>(rows) is not { } days) return null;
        // This is the "type" field inside the description, not the name that was searched for. It
        // decides which of the two reward arrays is filled.
        if (Get<string>(description, "type") is "Premium" or "Monthly") table.premium_bonuses = Array.ConvertAll(days, PremiumDay);
        else table.bonuses = Array.ConvertAll(days, Day);
        return table;
    }

    /// <summary>The values by their keys, which are numbers. Null, with a line in the log, if one is not.</summary>
    public static T[]? Ordered<T>(Dictionary<string, object> json)
    {
        var values = new List<(int Key, T Value)>();
        foreach (var (text, value) in json)
        {
            if (!int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int key))
            {
                DebugUtility.LogError($"キー [{text}] を整数にキャストできません。");
                return null;
            }
            if (value is not T fitting)
            {
                DebugUtility.LogError($"[{value}] は{value.GetType().Name}です。{typeof(T).Name}にはキャストできません。");
                return null;
            }
            values.Add((key, fitting));
        }
        // Sorted as numbers, so "10", "2", "1" come out as 1, 2, 10, where text order would put 10
        // before 2. The keys are then dropped, so gaps close: rows 1 and 3 land at indexes 0 and
        // 1.
        return [.. values.OrderBy(entry => entry.Key).Select(entry => entry.Value)];
    }

    /// <summary>
    /// Here coin and gold are plain numbers of the day, whereas Day looks for "num" inside a coin
    /// block. Missing or faulty items give an empty array.
    /// </summary>
    private static Json_PremiumLoginBonus PremiumDay(Dictionary<string, object> day) => new()
    {
        icon = Get<string>(day, "icon")!,
        coin = Number(day, "coin"),
        gold = Number(day, "gold"),
        item = [.. (Ordered<Dictionary<string, object>>(Get<Dictionary<string, object>>(day, "item") ?? []) ?? []).Select(
            item => new Json_PremiumLoginBonusItem { iname = Get<string>(item, "iname")!, num = Number(item, "num") })],
    };

    private static Json_LoginBonus Day(Dictionary<string, object> day)
    {
        var bonus = new Json_LoginBonus();
        if (Get<Dictionary<string, object>>(day, "item") is { } item)
            (bonus.iname, bonus.num) = (Get<string>(item, "iname")!, Number(item, "num"));
        if (Get<Dictionary<string, object>>(day, "coin") is { } coin) bonus.coin = Number(coin, "num");
        if (Get<Dictionary<string, object>>(day, "vip") is { } vip) bonus.vip = new Json_LoginBonusVip { lv = Number(vip, "lv") };
        return bonus;
    }

    /// <summary>
    /// A value of another type reads as missing, so callers need to test only for null.
    /// </summary>
    private static T? Get<T>(Dictionary<string, object> json, string key) where T : class => json.GetValueOrDefault(key) as T;

    /// <summary>
    /// Only an int counts. A missing key, a text or a fraction such as 1.5, which the parser gives
    /// as a double, reads as 0.
    /// </summary>
    private static int Number(Dictionary<string, object> json, string key) => json.GetValueOrDefault(key) is int number ? number : 0;
}
