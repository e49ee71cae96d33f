/*
 * Measures two things that scripts of the game use all the time, a signal passed along linked
 * nodes and the look-up of texts by key, each beside a plain .NET counterpart. The node chain is
 * built from Relay, which passes whatever arrives on through pin 1. For the texts, Run points
 * Paths.Data at a temporary folder, writes a table there, and afterwards unloads the texts,
 * deletes the folder and puts the old path back.
 */
using VIDA;

namespace Bench;

/// <summary>A signal through the nodes of a graph, and the look-up of texts.</summary>
internal static class FlowBench
{
    public static void Run()
    {
        GameLoop.Reset();
        Application.IsPlaying = true;
        var nodes = Enumerable.Range(0, 10).Select(static _ => new GameObject("Node").Add<Relay>()).ToArray();
        for (int i = 1; i < nodes.Length; i++)
            nodes[i - 1].OutputLinks = [new FlowNode.Link { Dest = nodes[i], SrcPinID = 1, DestPinID = 0 }];
        Action<int> chain = static _ => { };
        for (int i = 1; i < nodes.Length; i++)
        {
            // Each delegate needs its own copy of the one before. Capturing chain itself would
            // make the last delegate call itself without end.
            var next = chain;
            chain = pin => next(pin);
        }
        Measure.Time("a signal through 10 nodes, 1,000 times", 1, 20, () =>
        {
            for (int i = 0; i < 1000; i++) nodes[0].Activate(0);
        }, ("plain delegates", () =>
        {
            for (int i = 0; i < 1000; i++) chain(0);
        }
        ));

        string before = Paths.Data;
        Paths.Data = Directory.CreateTempSubdirectory().FullName;
        string file = Path.Combine(Paths.Data, "Resources/Loc/english/bench.txt");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllLines(file, Enumerable.Range(0, 10_000).Select(static i => $"KEY_{i}\tThis is the text number {i}."));
        Dictionary<string, string> plain = [];
        // Without forceReload, repeats could be answered from the table already in memory.
        Measure.Time("reading a table of 10,000 texts", 20, 5, static () => LocalizedText.LoadTable("bench", forceReload: true),
            ("lines split into a dictionary", () => plain = File.ReadLines(file).Select(static line => line.Split('\t')).ToDictionary(static c => c[0], static c => c[1])));
        Measure.Time("looking up 10,000 texts", 1, 20, static () =>
        {
            // The part before the dot names the table, the rest is the key within it.
            for (int i = 0; i < 10_000; i++) LocalizedText.Get("bench.KEY_5000");
        }, ("a dictionary", () =>
        {
            for (int i = 0; i < 10_000; i++) plain.GetValueOrDefault("KEY_5000");
        }
        ));
        LocalizedText.UnloadAll();
        Directory.Delete(Paths.Data, recursive: true);
        Paths.Data = before;
        GameLoop.Reset();
    }

    [Pin(0, "In", PinTypes.Input)]
    [Pin(1, "Out", PinTypes.Output)]
    private sealed class Relay : FlowNode
    {
        /// <summary>
        /// Pin 1 is the SrcPinID of the links, which lead to pin 0 of the next node. The last node
        /// has no links, and the signal ends there.
        /// </summary>
        public override void OnActivate(int pinID) => ActivateOutputLinks(1);
    }
}
