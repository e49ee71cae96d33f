namespace VIDA;

/// <summary>A reward that so many stars or points earn.</summary>
public class EventRewardStep : Component
{
    public Label? Need;
    public GameObject? GiftTemplate, Due, Received;

    public void Show(string need, IEnumerable<GiftRecieveItemData> gifts, bool due, bool received)
    {
        GameUtility.SetText(Need, due ? LocalizedText.Get("sys.TROPHY_BTN_CLEAR") : need);
        GiftTemplate.Repeat(gifts);
        GameUtility.SetGameObjectActive(Due, due);
        GameUtility.SetGameObjectActive(Received, received);
    }
}
