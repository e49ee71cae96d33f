namespace Content.Checks.LooseEnds;

/// <summary>
/// The loose ends that are open today: a file for each feature, one a line, so that people can take lines out at the same time. What
/// follows two slashes is a remark. Holes and words for authors have a folder each; a line counts in either.
/// </summary>
public sealed class KnownEnds(string holes, string vocabulary)
{
    private const string Remark = " // ", Asked = Remark + "why?";

    /// <summary>New lines that stay without a reason, and holes of any age.</summary>
    public IEnumerable<LooseEnd> Unexplained => Read().Where(static end => end.Value == Asked || !end.Key.IsVocabulary && end.Value == "").Select(static end => end.Key);

    /// <summary>What hangs loose without being listed.</summary>
    public IEnumerable<LooseEnd> Missing(IEnumerable<LooseEnd> found) => found.Except(Read().Keys);

    /// <summary>What is listed, but no longer true.</summary>
    public IEnumerable<LooseEnd> Outdated(IEnumerable<LooseEnd> found) => Read().Keys.Except(found);

    public void Write(IEnumerable<LooseEnd> found)
    {
        // They stay with their line when its code has moved to another folder.
        var remarks = Read().GroupBy(static known => known.Key.Text).ToDictionary(static same => same.Key, static same => same.Max(static known => known.Value)!);
        foreach (string file in Files()) File.Delete(file);
        foreach (var list in found.Distinct().GroupBy(FileOf))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(list.Key)!);
            var lines = list.OrderBy(static end => end.Text, StringComparer.Ordinal).Select(end => end.Text + remarks.GetValueOrDefault(end.Text, Asked));
            File.WriteAllText(list.Key, string.Concat(lines.Select(static line => line + "\n")));
        }
    }

    private string FileOf(LooseEnd end) => Path.Combine(end.IsVocabulary ? vocabulary : holes, end.Feature + ".txt");

    private Dictionary<LooseEnd, string> Read()
    {
        var known = new Dictionary<LooseEnd, string>();
        foreach (string file in Files())
        {
            foreach (string line in File.ReadLines(file).Where(static line => line != ""))
            {
                int at = line.IndexOf(Remark, StringComparison.Ordinal);
                known[new(Path.GetFileNameWithoutExtension(file), at < 0 ? line : line[..at])] = at < 0 ? "" : line[at..];
            }
        }
        return known;
    }

    private string[] Files() => [.. new[] { holes, vocabulary }.Where(Directory.Exists).SelectMany(static folder => Directory.GetFiles(folder, "*.txt"))];
}
