/*
 * Keeps a list of offers and the place of the current one, and treats the list as a ring, so that
 * leafing past either end comes out at the other.
 */
namespace VIDA;

/// <summary>The offers that are being leafed through.</summary>
public class HotDealData
{
    private int m_select_index;

    public List<HotDealInfo> SlideList { get; private set; } = [];
    /// <summary>
    /// Tells whether the next offer was already looked at, not whether there is one. It is also
    /// true when there is no current offer.
    /// </summary>
    public bool IsFoundNextInfo => IsFindInfo(Culing(m_select_index + 1));
    public bool IsFoundPrevInfo => IsFindInfo(Culing(m_select_index - 1));

    public void Setup(List<HotDealInfo> deals) => (SlideList, m_select_index) = (deals, 0);

    public void Next() => m_select_index = Culing(m_select_index + 1);

    public void Prev() => m_select_index = Culing(m_select_index - 1);

    public HotDealInfo? GetCurrHotDealInfo() => SlideList.ElementAtOrDefault(m_select_index);

    /// <summary>
    /// An offer that isn't in the list leaves the selection where it was.
    /// </summary>
    public void SetCurrHotDealInfo(HotDealInfo deal) => m_select_index = SlideList.LastIndexOf(deal) is >= 0 and int place ? place : m_select_index;

    /// <summary>The player has seen that offer.</summary>
    private bool IsFindInfo(int index) => GetCurrHotDealInfo() == null || SlideList[index].IsLooked;

    /// <summary>
    /// The count is added first because -1 % 3 would be negative: of three offers, Prev from 0
    /// gives (3 - 1) % 3 = 2, and Next from 2 gives 6 % 3 = 0. An empty list must not reach the
    /// division.
    /// </summary>
    private int Culing(int index) => SlideList.Count == 0 ? 0 : (SlideList.Count + index) % SlideList.Count;
}
