using static VIDA.Showing;

namespace VIDA;

/// <summary>A cell of a grid of cards.</summary>
public class ConceptCardIconNode : ContentNode
{
    public ConceptCardIcon Icon;
    public GameObject? EmptyObject, DecreaseEffect, mGvGUsedItem;

    /// <summary>Shows on cards that can grow at once, where a tap leads to that.</summary>
    public GameObject? Grows;
    public Label? DecreaseEffectText;

    public void Setup(ConceptCardData? cc_data)
    {
        if (cc_data == null) return;
        Icon.Setup(cc_data);
        Reveal(Icon, true);
        if (Grows != null) Reveal(Grows, ConceptCardUtility.CanGrow(cc_data));
    }

    public void Empty(bool is_enmpty)
    {
        if (EmptyObject == null) return;
        Reveal(Icon, !is_enmpty);
        Reveal(EmptyObject, is_enmpty);
    }

    // The entry for no card has no such marks.
    public void Select(bool select)
    {
        if (Icon.GameObject.Active) Icon.RefreshSelectParam(select);
    }

    public void Enable(bool enable, string whyNot = "")
    {
        if (Icon.GameObject.Active) Icon.RefreshEnableParam(enable, whyNot);
    }

    public void Recommend(bool is_recommend)
    {
        if (Icon.GameObject.Active) Icon.SetRecommendFlag(is_recommend);
    }

    public void SetNotSellFlag(bool not_sale) => Icon.SetNotSellFlag(not_sale);

    public void SetDecreaseEffectActive(bool isEnableDecreaseEffect, int decreaseEffectRate) =>
        ConceptCardUtility.ShowDecrease(DecreaseEffect, DecreaseEffectText, isEnableDecreaseEffect, decreaseEffectRate);

    public void SetGvGUsedActive(bool isEnable) => Reveal(mGvGUsedItem, isEnable);
}

/// <summary>A card in a grid, with its marks. Whichever cell shows it is told all of them.</summary>
public class ConceptCardIconParam : ContentSource.Param
{
    public ConceptCardData? ConceptCard;
    public bool Select, Enable = true, IsRecommend, IsEmpty, IsEnableDecreaseEffect;
    public int DecreaseEffectRate;

    /// <summary>What to say of a card that can't be taken. Only asked while a cell shows it.</summary>
    public Func<string>? WhyNot;
    public Action<ContentNode>? Clicked;

    private ConceptCardIconNode? mNode;

    public static void Fill(ContentController grid, List<ConceptCardIconParam> rows, Vector2 position)
    {
        var source = new ContentSource();
        source.SetTable([.. rows]);
        grid.Initialize(source, position);
        grid.ForceUpdate();
    }

    public override void OnEnable(ContentNode node)
    {
        mNode = node as ConceptCardIconNode;
        Refresh();
    }

    public override void OnDisable(ContentNode node) => mNode = null;

    public override void OnClick(ContentNode node) => Clicked?.Invoke(node);

    public void Refresh()
    {
        if (mNode == null) return;
        mNode.Setup(ConceptCard);
        mNode.Empty(IsEmpty);
        mNode.Select(Select);
        mNode.Enable(Enable, Enable ? "" : WhyNot?.Invoke() ?? "");
        mNode.SetNotSellFlag(ConceptCard?.Param.not_sale == true);
        mNode.Recommend(IsRecommend);
        mNode.SetDecreaseEffectActive(IsEnableDecreaseEffect, DecreaseEffectRate);
        mNode.SetGvGUsedActive(ConceptCardUtility.IsUsedInGuildWar(ConceptCard));
    }
}
