namespace Art;

/// <summary>Words in a picture, which is drawn once for each language. A bar begins a new line.</summary>
internal readonly record struct Wording(string English, string French, string German, string Spanish)
{
    /// <summary>The lines in each language, and where pictures for its players go.</summary>
    public IEnumerable<(Output To, string[] Lines)> In(Output to) =>
        [(to, English.Split('|')), (to.In("french"), French.Split('|')), (to.In("german"), German.Split('|')), (to.In("spanish"), Spanish.Split('|'))];
}
