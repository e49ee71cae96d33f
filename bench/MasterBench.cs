/*
 * Measures how fast the master data is decoded and filled in, how fast skills are found, and how
 * far loading a much larger world disturbs the frames. Run reads the file once, so the disk stays
 * out of the timings. Loading comes first because the look-ups need the MasterParam that Load
 * leaves in the GameManager. Enlarged then replaces the bytes with a file about a hundred times as
 * long, which LoadBesideFrames loads on another thread.
 */
using System.Diagnostics;
using VIDA;
using Vrn.Network.Encoding;

namespace Bench;

/// <summary>Master data of the sample world: filled from its file, then asked; and a world a hundred times as large.</summary>
internal static class MasterBench
{
    private const int Times = 100;

    public static void Run()
    {
        var files = new GameManager.MasterDataInBinary().Load(serialized: true, encrypted: false);
        Measure.Time("master data loads", 150, 5, () => Load(files));

        var master = GameManager.Instance.MasterParam;
        string[] skills = [.. master.GetAllUnits().Select(static unit => unit.leader_skills![0]).Where(static skill => !string.IsNullOrEmpty(skill))];
        // Units may share a leader skill, and ToDictionary throws on a repeated key, hence
        // Distinct.
        var plain = skills.Distinct().ToDictionary(static skill => skill, skill => master.GetSkillParam(skill));
        Measure.Time("10,000 look-ups of skills", 0.5, 50, () =>
        {
            for (int i = 0; i < 10_000; i++) master.GetSkillParam(skills[i % skills.Length]);
        }, ("a dictionary", () =>
        {
            for (int i = 0; i < 10_000; i++) plain.GetValueOrDefault(skills[i % skills.Length]);
        }
        ));

        int size = files.MasterBytes!.Length;
        files.MasterBytes = Enlarged(files.MasterBytes);
        LoadBesideFrames(files, (double)files.MasterBytes.Length / size);
    }

    private static void Load(GameManager.MasterDataInBinary files)
    {
        // A fresh MasterParam makes each repeat fill an empty one.
        GameManager.Instance.mMasterParam = new MasterParam();
        // ReloadMasterData hands its failure back as a value, so it is thrown here; otherwise a
        // failed load would pass for a fast one.
        if (GameManager.Instance.ReloadMasterData(files).Exception is { } e) throw e;
    }

    /// <summary>As in the game: a thread loads while frames go on. What holds a frame up is the collector, which stops every thread.</summary>
    private static void LoadBesideFrames(GameManager.MasterDataInBinary files, double size)
    {
        // The garbage from enlarging the file is cleared first, so that it does not hold up a
        // measured frame.
        GC.Collect();
        GameLoop.Step(1 / 60.0);
        long start = Stopwatch.GetTimestamp();
        var loading = Task.Run(() => Load(files));
        double longest = 0;
        while (!loading.IsCompleted)
        {
            long frame = Stopwatch.GetTimestamp();
            GameLoop.Step(1 / 60.0);
            Thread.Sleep(1);
            // The frame time includes the sleep of at least 1 ms.
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(frame).TotalMilliseconds);
        }
        // The task is finished by now; this throws what went wrong in it.
        loading.GetAwaiter().GetResult();
        Console.WriteLine($"{size:0} times the master data loads in {Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms (limit 3000), " +
            $"the longest frame meanwhile takes {longest:0.0} ms (limit 20)");
    }

    /// <summary>The tables that grow with a game, repeated under new names until the file is that many times as long.</summary>
    private static byte[] Enlarged(byte[] packed)
    {
        var whole = Decode();
        var copies = new List<JSON_MasterParam> { Decode() };
        var tables = Array.ConvertAll(["Unit", "Skill", "Buff", "Cond", "Ability", "Item", "Artifact", "Recipe", "Job", "JobSet", "Trophy"],
            static name => typeof(JSON_MasterParam).GetField(name)!);
        // Holding the growing tables alone, part shows how many bytes one more copy adds.
        var part = new JSON_MasterParam();
        foreach (var table in tables) table.SetValue(part, table.GetValue(whole));
        // With 1,000 packed bytes and a part of 600, this is 99 × 1,000 / 600 + 1 = 166 further
        // copies.
        int needed = (Times - 1) * packed.Length / Encode(part).Length + 1;
        // Each copy is decoded anew because Renamed changes rows in place, and shared rows would
        // be renamed over and over.
        copies.AddRange(Enumerable.Range(0, needed).Select(_ => Decode()));
        foreach (var table in tables)
        {
            var type = table.FieldType.GetElementType()!;
            var name = type.GetField("iname")!;
            object[] rows = [.. copies.SelectMany((copy, i) => ((object[])table.GetValue(copy)!).Select(row => Renamed(row, i)))];
            // The field takes an array of its exact row type, which an object[] is not.
            var all = Array.CreateInstance(type, rows.Length);
            rows.CopyTo(all, 0);
            table.SetValue(whole, all);

            object Renamed(object row, int copy)
            {
                // Copy 0 keeps its names, so references from other tables still find their rows;
                // in copy 3 a row X becomes X_3.
                if (copy > 0) name.SetValue(row, $"{name.GetValue(row)}_{copy}");
                return row;
            }
        }
        return Encode(whole);

        JSON_MasterParam Decode() => SerializerCompressorHelper.Decode<JSON_MasterParam>(packed, true, CompressMode.None);
        static byte[] Encode(JSON_MasterParam master) => SerializerCompressorHelper.Encode(master, true, CompressMode.None)!;
    }
}
