namespace VIDA;

/// <summary>A panel about one result that is no unit. It shows what it was set up with, or else what is bound above it.</summary>
[Pin(IN_REFRESH, "Refresh", PinTypes.Input, IN_REFRESH)]
[Pin(OUT_REFRESHED, "Refreshed", PinTypes.Output, OUT_REFRESHED)]
[Pin(OUT_CLOSE_DETAIL, "Close", PinTypes.Output, OUT_CLOSE_DETAIL)]
public abstract class GachaResultDetail : Screen
{
    public const int IN_REFRESH = 1, OUT_REFRESHED = 2, OUT_CLOSE_DETAIL = 100;

    public Button? CloseBtn;

    public override void Activated(int pinID) => Refresh();

    /// <param name="index">Its place among the results of the last summon.</param>
    public void Setup(int index) => GachaDropIcons.Bind(GameObject, GachaResultData.drops[index]);

    protected virtual void Refresh()
    {
        GameParameter.UpdateAll(GameObject);
        Fire(OUT_REFRESHED);
    }

    protected override void Start()
    {
        CloseBtn.OrNull()?.Clicked.Add(() => Fire(OUT_CLOSE_DETAIL));
        Refresh();
    }
}

public class GachaResultItemDetail : GachaResultDetail;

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

public class GachaResultConceptCardDetail : GachaResultDetail
{
    /// <summary>What the button for the unit that came with the card raises.</summary>
    public const string UnitEvent = "GACHARESULT_CARD_UNIT";

    public Label? NameText, ExprText, FlavorText;
    public Button? UnitButton;

    protected override void Refresh()
    {
        if (DataSource.FindDataOfClass<ConceptCardData>(GameObject, null)?.Param is not { } card)
        {
            DebugUtility.LogError("真理想札のデータがセットされていません");
            return;
        }
        GameUtility.SetText(NameText, card.name);
        GameUtility.SetText(ExprText, card.expr);
        GameUtility.SetText(FlavorText, card.flavor ?? "");
        var guest = DataSource.FindDataOfClass<GachaDropData>(GameObject, null)?.cardunit;
        GameUtility.SetGameObjectActive(UnitButton, guest is not null);
        if (guest is not null) UnitButton.OrNull()?.Get<ButtonEvent>()?.GetEvent(UnitEvent)?.valueList.SetField("select_unit", guest.iname);
        base.Refresh();
    }
}
