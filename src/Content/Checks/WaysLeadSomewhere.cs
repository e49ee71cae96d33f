using Content.Missions;

namespace Content.Checks;

/// <summary>Every place that a mission can lead to has its room.</summary>
internal sealed class WaysLeadSomewhere : IContentCheck
{
    public void Run(BakedContent content, Report report)
    {
        foreach (var place in Ways.Lost) report.Error("src/Content/Missions/Ways.cs", $"knows no room for {place}");
    }
}
