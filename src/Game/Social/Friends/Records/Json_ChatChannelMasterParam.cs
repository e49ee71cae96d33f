/*
 * Pairs a pk with a nested record of a chat channel's id, category and name.
 */
namespace VIDA;

public partial class Json_ChatChannelMasterParam
{
    public int pk;
    public Fields fields;

    public partial class Fields
    {
        public int id;
        public byte category_id;
        public string name;
    }
}
