/*
 * Queues the assets of units, artifacts and cards and waits until they are loaded. It first lets a
 * running download end, then queues each asset once, and opens the progress window only if
 * something is left to load.
 */
using System.Collections;

namespace VIDA;

/// <summary>Fetches the files of what a summon is about to show.</summary>
public static class GachaDownloads
{
    /// <summary>
    /// A drop gives at most one unit: its own, else the card's, else the one its shards belong to.
    /// OfType leaves out the nulls.
    /// </summary>
    public static IEnumerator Of(IReadOnlyCollection<GachaDropData> drops) => Of(
        drops.Select(static drop => drop.unit ?? drop.cardunit ?? drop.PieceUnit).OfType<UnitParam>(),
        drops.Select(static drop => drop.artifact).OfType<ArtifactParam>(),
        drops.Select(static drop => drop.conceptcard).OfType<ConceptCardParam>());

    public static IEnumerator Of(
        IEnumerable<UnitParam> units, IEnumerable<ArtifactParam> artifacts, IEnumerable<ConceptCardParam> cards, Action? cancelled = null)
    {
        while (!AssetDownloader.isDone) yield return null;
        foreach (var unit in units.Distinct()) DownloadUtility.DownloadUnit(unit, null);
        foreach (var artifact in artifacts.Distinct()) DownloadUtility.DownloadArtifact(artifact);
        foreach (var card in cards.Distinct()) DownloadUtility.DownloadConceptCard(card);
        if (AssetDownloader.isDone) yield break;
        ProgressWindow.OpenGenericDownloadWindow(false, true);
        AssetDownloader.StartDownload(false, cancelEventListener: cancelled);
        while (!AssetDownloader.isDone) yield return WaitFor.EndOfFrame;
        ProgressWindow.Close();
    }
}
