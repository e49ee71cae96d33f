/*
 * Turns a row of the channel list into a channel whose name is looked up by id among the localized
 * texts, not taken from the row. A row without fields throws InvalidJSONException.
 */
namespace VIDA;

public class ChatChannelMasterParam
{
    public int id;

    /// <summary>2 for a channel of beginners.</summary>
    public byte category_id;
    public string name;

    public void Deserialize(string language, Json_ChatChannelMasterParam? json)
    {
        if (json?.fields is not { } fields) throw new InvalidJSONException();
        (id, category_id) = (fields.id, fields.category_id);
        name = LocalizedText.UlmyGet(language, GameUtility.LocalisedChatChannelName, MasterText.Id(typeof(ChatChannelMasterParam), id.ToString(), "NAME"));
    }
}

public class JSON_ChatChannelMaster
{
    public Json_ChatChannelMasterParam[] channels;
}
