namespace VIDA;

public class GachaResultArtifactDetail : GachaResultDetail
{
    /// <summary>Other screens name the artifact in a global, which counts once.</summary>
    protected override void Refresh()
    {
        if (GlobalVars.SelectedArtifactID is { Length: > 0 } iname)
        {
            if (GachaDropData.ReadAll([new() { type = "artifact", iname = iname }]) is not [var artifact]) return;
            GachaDropIcons.Bind(GameObject, artifact);
            GlobalVars.SelectedArtifactID = null;
        }
        base.Refresh();
    }
}
