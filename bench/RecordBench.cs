/*
 * Compares two ways of decoding the same thousand units, ours through ResolverChain and the
 * package's through PackagedUnit. Run serializes the units once and has Median decode these bytes
 * with either set of options. It prints the ratios of time and of memory, where a value below 1
 * means that ours needs less.
 */
using System.Diagnostics;
using MessagePack;
using MessagePack.Resolvers;
using VIDA;
using VIDA.Formatters;

namespace Bench;

/// <summary>Holds our record formatters against those that the MessagePack package generates for classes of the same form.</summary>
internal static class RecordBench
{
    private const int Units = 1000, Runs = 15;

    public static void Run()
    {
        byte[] bytes = MessagePackSerializer.Serialize(Enumerable.Range(1, Units).Select(Make).ToArray(), ResolverChain.Options);
        var package = MessagePackSerializerOptions.Standard.WithResolver(StandardResolver.Instance);
        // Ours is measured before and after the package's, and the second time replaces the first,
        // so ours gains nothing from a cold start of the other. The memory is kept from the first
        // pass.
        var (ours, ourMemory) = Median(() => MessagePackSerializer.Deserialize<Json_Unit[]>(bytes, ResolverChain.Options));
        var (theirs, theirMemory) = Median(() => MessagePackSerializer.Deserialize<PackagedUnit[]>(bytes, package));
        (ours, _) = Median(() => MessagePackSerializer.Deserialize<Json_Unit[]>(bytes, ResolverChain.Options));
        Console.WriteLine($"decode {Units} units: {ours:0.00} ms, the package's formatters {theirs:0.00} ms: ratio {ours / theirs:0.00} (limit 1.0); " +
            $"memory ratio {(double)ourMemory / theirMemory:0.00} (limit 1.2)");
    }

    private static (double Milliseconds, long Bytes) Median(Action work)
    {
        // Forty unmeasured calls let the compiler settle.
        for (int i = 0; i < 40; i++) work();
        var times = new double[Runs];
        // The array of times is made before this reading, so it is not counted as memory of the
        // work.
        long memory = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Runs; i++)
        {
            long start = Stopwatch.GetTimestamp();
            work();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        memory = GC.GetAllocatedBytesForCurrentThread() - memory;
        Array.Sort(times);
        return (times[Runs / 2], memory / Runs);
    }

    /// <summary>
    /// Unit 7 gets iid 5,000,000,007, which no longer fits 32 bits, rare 1, and jobs with the ids
    /// 70 to 72. Each unit carries 3 × (6 + 5) = 33 small records, so nested objects make up most
    /// of the decoding.
    /// </summary>
    private static Json_Unit Make(int number) => new()
    {
        iid = 5_000_000_000 + number,
        iname = "UN_V2_" + number,
        rare = number % 6,
        lv = number % 100,
        exp = number * 1000,
        quest_clear_unlocks = ["QE_ST_1"],
        jobs = [.. Enumerable.Range(0, 3).Select(job => new Json_Job
        {
            iid = number * 10L + job,
            iname = "JB_" + job,
            rank = 11,
            equips = [.. Enumerable.Range(0, 6).Select(slot => new Json_Equip { iid = slot, iname = "IT_EQ_" + slot, exp = 3 })],
            abils = [.. Enumerable.Range(0, 5).Select(slot => new Json_Ability { iid = slot, iname = "AB_" + slot, exp = 7 })],
        })],
    };
}
