using System.Runtime.CompilerServices;

namespace VIDA;

/// <summary>
/// Fills a store from its data file, table after table. Later tables look up records of earlier ones, so the order counts. With a
/// language, records take their texts from that language; without one they keep those of the file. What a fault stops says the
/// table and the entry.
/// </summary>
internal sealed partial class MasterFill(MasterParam store, JSON_MasterParam json, string? language)
{
    private string table = "";
    private int entry = -1;

    public void Run()
    {
        try
        {
            FillUnits();
            FillLevels();
            FillMissions();
            FillPayment();
            FillBattlefield();
            FillCards();
            FillGuildsAndRaids();
            FillInspirationsAndCampaigns();
            FillListsAndRunes();
            FillSkillParts();
            BuyCoinStepUpParam.AddBuyCoinProductByBuyCoinStepUp(store);
        }
        catch (Exception e)
        {
            throw Located(e);
        }
    }

    /// <summary>What only localised files bring.</summary>
    public void RunLast()
    {
        try
        {
            Accept(ref store.mEventMilestoneCategories, json.EventMilestoneCategory, (param, row) => param.Deserialize(row));
            Accept(ref store.mEventMilestones, json.EventMilestone, (param, row) => param.Deserialize(row));
            AddCardSkins();
        }
        catch (Exception e)
        {
            throw Located(e);
        }
    }

    private InvalidDataException Located(Exception e) =>
        new($"Master data, table {table}{(entry < 0 ? "" : $", entry {entry}")}: {e.Message}", e);

    /// <summary>Notes which table is being read and hands its rows on.</summary>
    private TRow[]? Of<TRow>(TRow[]? rows, [CallerArgumentExpression(nameof(rows))] string name = "")
    {
        table = name.Replace("json.", "");
        entry = -1;
        return rows;
    }

    private IEnumerable<TRow> Each<TRow>(TRow[] rows)
    {
        for (entry = 0; entry < rows.Length; entry++) yield return rows[entry];
        entry = -1;
    }

    private T New<T, TRow>(TRow row, Action<T, TRow> read) where T : new()
    {
        var record = new T();
        read(record, row);
        return record;
    }

    /// <summary>Every row becomes a record of the list. What stands there already stays.</summary>
    private void Append<T, TRow>(
        ref List<T>? list, TRow[]? rows, Action<T, TRow> read, Action<T>? index = null,
        [CallerArgumentExpression(nameof(rows))] string name = "") where T : new()
    {
        if (Of(rows, name) == null) return;
        list ??= new List<T>(rows!.Length);
        foreach (var row in Each(rows!))
        {
            var record = New(row, read);
            list.Add(record);
            index?.Invoke(record);
        }
    }

    /// <summary>As <see cref="Append{T,TRow}"/>, but localised data reads a known record again instead of adding a second one.</summary>
    private void Merge<T, TRow>(
        ref List<T>? list, TRow[]? rows, Func<TRow, string> key, Func<T, string> keyOf, Action<T, TRow> read, Action<T>? index = null,
        [CallerArgumentExpression(nameof(rows))] string name = "") where T : new()
    {
        if (Of(rows, name) == null) return;
        list ??= new List<T>(rows!.Length);
        var known = new Dictionary<string, T>();
        if (language != null)
            foreach (var record in list) known.TryAdd(keyOf(record), record);
        foreach (var row in Each(rows!))
        {
            if (key(row) == null) continue;
            if (known.TryGetValue(key(row), out var old))
            {
                read(old, row);
                continue;
            }
            var record = New(row, read);
            list.Add(record);
            if (language != null) known.TryAdd(key(row), record);
            index?.Invoke(record);
        }
    }

    /// <summary>A new index; the first record of a key wins, unless a second one is an error.</summary>
    private void Index<T, TRow>(
        ref Dictionary<string, T>? index, TRow[]? rows, Func<T, string> key, Action<T, TRow> read, bool unique = false,
        [CallerArgumentExpression(nameof(rows))] string name = "") where T : new()
    {
        if (Of(rows, name) == null) return;
        index = new Dictionary<string, T>(rows!.Length);
        foreach (var row in Each(rows!))
        {
            var record = New(row, read);
            if (unique) index.Add(key(record), record);
            else index.TryAdd(key(record), record);
        }
    }

    /// <summary>A new list, one record a row.</summary>
    private void Renew<T, TRow>(
        ref List<T>? list, TRow[]? rows, Action<T, TRow> read, [CallerArgumentExpression(nameof(rows))] string name = "")
        where T : new()
    {
        if (Of(rows, name) != null) list = [.. Each(rows!).Select(row => New(row, read))];
    }

    /// <summary>A new array of the records that took their row.</summary>
    private void Accept<T, TRow>(
        ref T[]? array, TRow[]? rows, Func<T, TRow, bool> read, [CallerArgumentExpression(nameof(rows))] string name = "")
        where T : new()
    {
        if (Of(rows, name) == null) return;
        var records = new List<T>(rows!.Length);
        foreach (var row in Each(rows!))
        {
            var record = new T();
            if (read(record, row)) records.Add(record);
        }
        array = [.. records];
    }

    private void Copy(ref int[]? array, int[]? values)
    {
        if (values != null) array = [.. values];
    }
}
