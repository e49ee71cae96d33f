/*
 * Gives the JSON shape of a channel row, its values nested under fields.
 */
namespace VIDA;

[Wire]
public partial class Json_ChatChannelMasterParam
{
    public int pk;
    public Fields fields;

    [Wire]
    public partial class Fields
    {
        public int id;
        public byte category_id;
        public string name;
    }
}
