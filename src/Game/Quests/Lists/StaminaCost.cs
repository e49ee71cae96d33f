namespace VIDA;

/// <summary>Shows only where the quest that is bound costs stamina. Some take an attempt or an item instead.</summary>
public class StaminaCost : Component, IGameParameter
{
    public void UpdateValue()
    {
        if (DataSource.FindDataOfClass<QuestParam>(GameObject, null) is { } quest) GameObject.SetActive(quest.RequiredApWithPlayerLv(GameManager.Instance.Player.Lv) > 0);
    }
}
