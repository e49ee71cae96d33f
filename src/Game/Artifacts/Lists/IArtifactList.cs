namespace VIDA;

/// <summary>What the artifacts' window asks of a list, whether it turns pages or scrolls.</summary>
public interface IArtifactList : ISortableList
{
    const int PIN_ID_CLEAR_SELECTION = 20, PIN_ID_SELECTED = 100, PIN_ID_DETAIL_SELECTED = 101, PIN_ID_REFRESH = 200, PIN_ID_UPDATE_SELECTION = 201;

    event Action<IArtifactList>? SelectionChanged;

    ArtifactListRules Rules { get; }

    /// <summary>In the order in which they show. None stands for the row that takes an artifact off.</summary>
    IReadOnlyList<object?> Elements { get; }

    IReadOnlyList<object?> Chosen { get; }

    /// <summary>The selection last moved by a step to a neighbour.</summary>
    bool AutoSelected { get; set; }

    void Refresh();

    void ClearSelection();

    void SetSelection(object?[] objects, bool invoke, bool focus);
}

/// <summary>Steps from an artifact to its neighbours in a list.</summary>
public static class ArtifactListSteps
{
    public static int GetIndexOf(this IArtifactList list, ArtifactData? artifact) =>
        list.Elements.ToList().FindIndex(element => element is ArtifactData other && other.UniqueID == artifact?.UniqueID);

    public static bool CheckStartOfIndex(this IArtifactList list, ArtifactData? artifact) => list.Neighbour(artifact, -1) is null;

    public static bool CheckEndOfIndex(this IArtifactList list, ArtifactData? artifact) => list.Neighbour(artifact, 1) is null;

    public static bool SelectBack(this IArtifactList list, ArtifactData? artifact) => list.Step(artifact, -1);

    public static bool SelectFoward(this IArtifactList list, ArtifactData? artifact) => list.Step(artifact, 1);

    public static bool GetAutoSelected(this IArtifactList list, bool autoReset)
    {
        bool was = list.AutoSelected;
        list.AutoSelected &= !autoReset;
        return was;
    }

    private static object? Neighbour(this IArtifactList list, ArtifactData? artifact, int step) =>
        list.GetIndexOf(artifact) is >= 0 and var index ? list.Elements.ElementAtOrDefault(index + step) : null;

    private static bool Step(this IArtifactList list, ArtifactData? artifact, int step)
    {
        if (list.Neighbour(artifact, step) is not { } next) return false;
        list.AutoSelected = true;
        list.SetSelection([next], invoke: true, focus: true);
        return true;
    }
}

/// <summary>The buttons that lead from the bound artifact to the one before and the one after.</summary>
public class ArtifactWindowEventHandler : Component, IGameParameter
{
    public ArtifactList? mArtifactList;
    public ArtifactScrollList? mArtifactScrollList;
    public VIDA_Button? mBackButton, mForwardButton;

    private IArtifactList? List => (IArtifactList?)mArtifactScrollList.OrNull() ?? mArtifactList.OrNull();

    public ArtifactData? GetArtifactData() => DataSource.FindDataOfClass<ArtifactData>(GameObject, null);

    public void OnBackButton() => List?.SelectBack(GetArtifactData());

    public void OnForwardButton() => List?.SelectFoward(GetArtifactData());

    public void UpdateValue()
    {
        if (GetArtifactData() is not { } artifact || List is not { } list) return;
        mBackButton.OrNull()?.Interactable = !list.CheckStartOfIndex(artifact);
        mForwardButton.OrNull()?.Interactable = !list.CheckEndOfIndex(artifact);
    }
}
