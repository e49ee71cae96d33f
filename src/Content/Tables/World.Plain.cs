using System.Globalization;

namespace Content.Tables;

// Tables that are written down as the game reads them: a file below "Plain" fills the table of its name.
public sealed partial class World
{
    private void AddPlainTables()
    {
        foreach (string name in Sheet.NamesIn("Plain"))
        {
            var table = typeof(JSON_MasterParam).GetField(name) ?? throw new InvalidDataException($"The game has no table {name}.");
            if (table.GetValue(Master) != null) throw new InvalidDataException($"The table {name} is made by code and has a plain file too; keep one.");
            table.SetValue(Master, Sheet.Read("Plain/" + name).ToRecords(table.FieldType.GetElementType()!));
        }
        Master.TowerRank = [4, 6, 8, 9, 11, 12, 13, 15, 16, 17, 19, 20]; // from S to D, so that four equal grades make that grade
        Master.FriendPresentItem = [.. Master.FriendPresentItem, .. Enumerable.Range(0, Months).Select(LetterOf)];
        NamePlainRecords();
        NameFilters();

        foreach (var unit in Master.Unit.Where(static unit => unit.jobsets is { Length: > 0 }))
        {
            unit.unit_piece_shop_group = unit.rare >= 4 ? "UH_RARE" : "UH_COMMON";
            unit.unlck_t = Array.Find(Master.UnitUnlockTime, time => time.iname == unit.iname)?.iname ?? "";
            unit.truth_equipment_iname = Array.Find(Master.TruthEquipment, own => own.iname == unit.iname.Replace("UN_V2_", "TE_"))?.iname ?? "";
        }
    }

    /// <summary>What friends can send each other in one month only.</summary>
    private static JSON_FriendPresentItemParam LetterOf(int month)
    {
        var first = FirstDay.AddMonths(month);
        string name = first.ToString("MMMM", CultureInfo.InvariantCulture);
        return new()
        {
            iname = $"FP_LETTER_{first:yyMM}", name = $"{name} Letter", expr = $"200 experience for a unit. Sent only in {name}.", item = "IT_LETTER", num = 1,
            begin_at = MonthOf(month), end_at = MonthOf(month, 1),
        };
    }

    private void NamePlainRecords()
    {
        foreach (var row in Master.Trick) Say<TrickParam>(row.iname, row.name, row.expr);
        foreach (var row in Master.BreakObj) Say<BreakObjParam>(row.iname, row.name, row.expr);
        foreach (var row in Master.Weather) Say<WeatherParam>(row.iname, row.name, row.expr);
        foreach (var row in Master.FriendPresentItem) Say<FriendPresentItemParam>(row.iname, row.name, row.expr);
        foreach (var row in Master.GuildFacility) Say<GuildFacilityParam>(row.iname, row.name);
        foreach (var row in Master.GuildTrophyCategory) Say<TrophyCategoryParam>(row.iname, row.name);
        foreach (var row in Master.GuildTrophy) Say<TrophyParam>(row.iname, row.name);
        foreach (var row in Master.TruthEquipment) Say<TruthEquipmentParam>(row.iname, row.name);
    }

    private void NameFilters()
    {
        foreach (var filter in Master.FilterConceptCard)
        {
            Tab<FilterConceptCardParam>(filter.iname, filter.name, filter.tab_name);
            foreach (var choice in filter.cnds) Say<FilterConceptCardConditionParam>($"{choice.cnds_iname}_{choice.name}", choice.name);
        }
        foreach (var filter in Master.FilterArtifact)
        {
            Tab<FilterArtifactParam>(filter.iname, filter.name, filter.tab_name);
            foreach (var choice in filter.cnds) Say<FilterArtifactParam.Condition>(choice.cnds_name, choice.name);
        }
        foreach (var filter in Master.FilterRune)
        {
            Tab<FilterRuneParam>(filter.iname, filter.name, filter.tab_name, "TABNAME");
            foreach (var choice in filter.cnds) Say<FilterRuneConditionParam>(choice.cnds_iname, choice.name);
        }
        foreach (var order in Master.SortRune)
        {
            Tab<SortRuneParam>(order.iname, order.name, order.tab_name);
            foreach (var choice in order.cnds) Say<SortRuneConditionParam>(choice.cnds_iname, choice.name);
        }

        void Tab<T>(string iname, string name, string tab, string key = "TAB")
        {
            Say<T>(iname, name);
            texts[typeof(T).GenerateLocalizedID(iname, key)] = tab;
        }
    }
}
