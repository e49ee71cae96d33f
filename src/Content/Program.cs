using System.Diagnostics;
using Content.Checks;
using Content.Checks.LooseEnds;
using Content.Tables;
using Content.Tool;
using Content.Translation;

// Bakes the sample world: Content ARTIFACTS SOURCES. Checks what was baked: Content check ARTIFACTS;
// with --write it also lists anew what hangs loose and which records travel. Helps translators: Content texts ARTIFACTS SOURCES, then what TextsCommand says.
EngineLog.Output = null;
switch (args)
{
    case ["check", var artifacts, .. var more]:
        Paths.Data = Path.GetFullPath(Path.Combine(artifacts, "Data"));
        var report = new Report();
        var content = new BakedContent(report).Load();
        IContentCheck.RunAll(content, report);
        var loose = LooseEndSearch.Run(content);
        var known = LooseEndSearch.Known;
        if (more is ["--write"])
        {
            known.Write(loose);
            RecordList.Write();
        }
        foreach (var end in known.Outdated(loose)) Console.WriteLine($"No longer true, take it out of src/Content/{end.Folder}/{end.Feature}.txt: {end.Text}");
        report.Errors.AddRange(known.Unexplained.Select(static end => $"Mend it, or say after // why it stays, in src/Content/{end.Folder}/{end.Feature}.txt: {end.Text}"));
        report.Errors.AddRange(known.Missing(loose).Select(static end => $"{end.Feature}: {end.Text}"));
        foreach (string error in report.Errors) Console.WriteLine(error);
        Console.WriteLine(report.Errors.Count == 0 ? "The content is sound." : $"{report.Errors.Count} mistakes.");
        return report.Errors.Count == 0 ? 0 : 1;

    case ["texts", var artifacts, var sources, .. var wish]:
        return new TextsCommand(Path.Combine(artifacts, "texts.tsv"), Path.Combine(sources, "Texts")).Run(wish);

    case [var artifacts, var sources]:
        EngineLog.Output = Console.Out;
        var watch = Stopwatch.StartNew();
        Paths.Data = Path.Combine(artifacts, "Data");
        var baker = new Baker(Path.Combine(Paths.Data, "Resources"));
        baker.Bake(typeof(Baker).Assembly);
        if (Report(baker)) return 1; // the rest needs whole tables
        string texts = Path.Combine(sources, "Texts");
        baker.Texts(Path.Combine(texts, "english"));
        baker.Words.TakeRecords(Packing.Shared.Value.Master);
        baker.Words.TakeRecords(Packing.Shared.Value.Quests);
        baker.Translate(texts);
        baker.Words.Save(Path.Combine(artifacts, "texts.tsv"), new Senses(texts));
        baker.Finish(Path.Combine(artifacts, "content.txt"));
        new Packer(Path.Combine(Paths.Data, "Resources"), Path.Combine(Paths.Data, "Download")).Run();
        Console.WriteLine($"Content: {baker.Written} files changed in {watch.Elapsed.TotalSeconds:0.0} s");
        return Report(baker) ? 1 : 0;

    default:
        throw new ArgumentException("Usage: Content ARTIFACTS SOURCES, or Content check ARTIFACTS");
}

static bool Report(Baker baker)
{
    foreach (string problem in baker.Problems.Distinct()) Console.WriteLine($"content : error BAKE1: {problem}"); // many files need the same tables
    return baker.Problems.Count > 0;
}
