/*
 * Draws one result as an icon and stores in its click event what is needed to find it again. Setup
 * does both and then shows the tokens, if any. GachaResultThumbnailWindow reads the stored fields
 * on a tap and looks the result up in the last summon.
 */
using static VIDA.GachaResultThumbnailWindow;

namespace VIDA;

/// <summary>One result among the others. A tap tells which it is.</summary>
public class GachaResultThumbnailItem : Component
{
    public const string ClickEvent = "CLICK_ICON";

    public GameObject? m_UnitIcon, m_ItemIcon, m_ArtifactIcon, m_ConceptCardIcon;

    /// <summary>Shows the tokens that came in place of shards which nobody needs any more.</summary>
    public GameObject? m_ChangePieceCoin;

    public GameObject? CurrentIcon { get; private set; }

    /// <summary>Among what came on top of the results, not among them.</summary>
    protected virtual bool IsBonus => false;

    /// <summary>
    /// False means that the tile is incomplete: no result, no fitting icon, or tokens without a
    /// configured item. The reason is in the log.
    /// </summary>
    public bool Setup(GachaDropData? drop, int index)
    {
        if (drop is null) return Fails("召喚結果がありません.");
        CurrentIcon = new GachaDropIcons(m_UnitIcon, m_ItemIcon, m_ArtifactIcon, m_ConceptCardIcon).Show(drop);
        if (!CurrentIcon) return Fails("排出結果を元にアイコンのSetupが出来ませんでした.");
        if (this.InChildren<ButtonEvent>(inactive: true)?.GetEvent(ClickEvent)?.valueList is { } click)
        {
            // Counts within GachaResultData.drops, or within dropMails when bonus is set, so the
            // tiles have to keep that order.
            click.SetField("index", index);
            click.SetField("type", (int)TypeOf(drop));
            click.SetField("bonus", IsBonus);
            click.SetField("is_first_get_unit", drop.cardunit is not null);
        }
        GameUtility.SetGameObjectActive(m_ChangePieceCoin, drop.ch_piece_coin_num > 0);
        // The tokens are optional, so a tile without them is complete here.
        if (!m_ChangePieceCoin || drop.ch_piece_coin_num <= 0) return true;
        string token = GameManager.Instance.MasterParam.FixParam.GachaChangePieceCoinIname;
        if (string.IsNullOrEmpty(token)) return Fails("FixParam.ch_piece_coin_inameが設定されていません.");
        DataSource.Bind(m_ChangePieceCoin!, ItemData.CreateItemDataForDisplay(token, drop.ch_piece_coin_num));
        GameParameter.UpdateAll(m_ChangePieceCoin!);
        return true;
    }

    /// <summary>
    /// Shards are told from other items by their missing flavour text; a result without an item
    /// also becomes Piece.
    /// </summary>
    private static GachaResultType TypeOf(GachaDropData drop) => drop.type switch
    {
        GachaDropData.Type.Unit => GachaResultType.Unit,
        GachaDropData.Type.Artifact => GachaResultType.Artifact,
        GachaDropData.Type.ConceptCard => GachaResultType.ConceptCard,
        _ => string.IsNullOrEmpty(drop.item?.Flavor) ? GachaResultType.Piece : GachaResultType.Item,
    };

    private static bool Fails(string why)
    {
        DebugUtility.LogError(why);
        return false;
    }
}
