namespace VIDA;

/// <summary>The icons of a mailbox row, of which one shows.</summary>
public class MailIcon : Component
{
    private const GiftTypes ItemLike = GiftTypes.Item | GiftTypes.Unit | GiftTypes.SelectSummonTickets;

    public GameObject? ItemIconTemplate, CoinIconTemplate, GoldIconTemplate, ArenaCoinIconTemplate, MultiCoinIconTemplate, KakeraCoinIconTemplate;

    /// <summary>For several gifts.</summary>
    public GameObject? SetIconTemplate;
    public GameObject? ArtifactIconTemplate, ConceptCardIconTemplate;
    public GameObject? MessageIconTemplate, MessageReadIconTemplate;

    private GameObject? CurrentIcon;

    public void Show(MailData mail)
    {
        var icon = mail.isMessage ? mail.IsReadMail() ? MessageReadIconTemplate : MessageIconTemplate
            : Array.FindAll(mail.gifts, static gift => !gift.NotSet) switch { [] => CurrentIcon, [var gift] => Bind(gift), _ => SetIconTemplate };
        GameUtility.SetGameObjectActive(CurrentIcon, false);
        GameUtility.SetGameObjectActive(CurrentIcon = icon, true);
    }

    /// <summary>Binds to the row what the icon of this gift needs, and says which icon that is.</summary>
    private GameObject? Bind(GiftData gift)
    {
        var master = GameManager.Instance.MasterParam;
        if (gift.CheckGiftTypeIncluded(ItemLike)) return Item(master.GetItemParam(gift.iname));
        if (gift.CheckGiftTypeIncluded(GiftTypes.Artifact))
        {
            DataSource.Bind(GameObject, gift.CreateArtifactData());
            DataSource.Bind(GameObject, GiftRecieveItemData.Of(gift.iname, gift.num));
            return ArtifactIconTemplate;
        }
        if (gift.CheckGiftTypeIncluded(GiftTypes.Award)) return Item(master.GetAwardParam(gift.iname)?.ToItemParam());
        if (gift.CheckGiftTypeIncluded(GiftTypes.Coin)) return CoinIconTemplate;
        if (gift.CheckGiftTypeIncluded(GiftTypes.Gold)) return GoldIconTemplate;
        if (gift.CheckGiftTypeIncluded(GiftTypes.ArenaCoin)) return ArenaCoinIconTemplate;
        if (gift.CheckGiftTypeIncluded(GiftTypes.MultiCoin)) return MultiCoinIconTemplate;
        if (gift.CheckGiftTypeIncluded(GiftTypes.KakeraCoin)) return KakeraCoinIconTemplate;
        if (master.GetConceptCardParam(gift.ConceptCardIname) is null)
        {
            DebugUtility.LogError($"MasterParam.ConceptCardParamに「{gift.ConceptCardIname}」が存在しない");
            return null;
        }
        DataSource.Bind(GameObject, GiftRecieveItemData.Of(gift.ConceptCardIname, gift.ConceptCardNum));
        return ConceptCardIconTemplate;

        GameObject? Item(ItemParam? item)
        {
            var stack = new ItemData();
            if (item is not null && stack.Setup(0, item, gift.num)) DataSource.Bind(GameObject, stack);
            return ItemIconTemplate;
        }
    }
}
