using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;
using Vrn.Network.Encoding;

namespace Content.Checks;

/// <summary>Master data loads without complaints, and every record that another one names is there.</summary>
internal sealed partial class MasterDataHolds : IContentCheck
{
    private const string File = "Data/MasterParamSerialized";

    public void Run(BakedContent content, Report report)
    {
        var packed = new GameManager.MasterDataInBinary().Load(true, true);
        if (packed.MasterBytes is null || packed.QuestBytes is null) return; // a world without data

        void Note(string text, string stack, LogKind kind)
        {
            if (kind is LogKind.Error or LogKind.Exception) report.Error(File, text);
        }
        EngineLog.Received += Note;
        GameManager.Instance.mMasterParam = new MasterParam();
        var result = GameManager.Instance.ReloadMasterDataWithLanguage(GameUtility.Lang_en, packed);
        if (result.Exception is { } e) report.Error(File, e.Message);
        else BuildUnits(report);
        EngineLog.Received -= Note;

        CheckNames([Decode<JSON_MasterParam>(packed.MasterBytes), Decode<Json_QuestList>(packed.QuestBytes)], report);
    }

    /// <summary>Every unit has a body to hit and something to hit with.</summary>
    private static void BuildUnits(Report report)
    {
        foreach (var param in GameManager.Instance.MasterParam.GetAllUnits())
        {
            var unit = new UnitData();
            unit.Setup(param.iname, 0, param.rare, 0);
            if (unit.Status.param.hp <= 0 || unit.GetAttackSkill()?.SkillID is null) report.Error(File, $"{param.iname} can't fight");
        }
    }

    private static T Decode<T>(byte[] bytes) => SerializerCompressorHelper.Decode<T>(bytes, true, CompressMode.None);

    private static void CheckNames(object[] documents, Report report)
    {
        var entries = (
            from document in documents
            from table in document.GetType().GetFields()
            let rows = table.GetValue(document) as Array
            where rows is not null
            from entry in rows.Cast<object>()
            where entry is not int
            select (Table: table.Name, Name: entry.GetType().GetField("iname")?.GetValue(entry) as string, Entry: entry)).ToList();
        var known = entries.Where(static entry => !entry.Table.StartsWith("Init")).Select(static entry => entry.Name).OfType<string>().ToHashSet();
        foreach (var (table, name, entry) in entries)
        {
            foreach (string text in TextsOf(entry).Where(text => Name().IsMatch(text) && !known.Contains(text)))
                report.Error(File, $"{table} {name} names {text}, which is not there");
        }
    }

    /// <summary>Names of records begin with their kind, as in UN_V2_RENN.</summary>
    [GeneratedRegex("^[A-Z]{2}_[A-Z0-9_]+$")]
    private static partial Regex Name();

    private static IEnumerable<string> TextsOf(object? value) => value switch
    {
        string text => [text],
        null => [],
        IEnumerable list => list.Cast<object?>().SelectMany(TextsOf),
        _ when value.GetType().IsPrimitive => [],
        _ => value.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance).SelectMany(field => TextsOf(field.GetValue(value))),
    };
}
