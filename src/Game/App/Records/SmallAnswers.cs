namespace VIDA;

public class Json_AchievementList
{
    public JSON_AchievementParam[] achievements;
}

/// <summary>The thanks for a review in the store.</summary>
public class Json_GoogleReview
{
    public Json_PlayerData player;
    public Json_Unit[] units;
    public Json_Item[] items;
    public Json_Mail[] mails;
}
