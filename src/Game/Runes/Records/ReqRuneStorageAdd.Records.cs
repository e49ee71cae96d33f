/*
 * Shapes the answer to a storage enlargement; its request has no parameters.
 */
namespace VIDA;

public partial class ReqRuneStorageAdd
{
    [Wire]
    public partial class Response
    {
        public int rune_storage;
        public Json_PlayerData player;
    }
}
