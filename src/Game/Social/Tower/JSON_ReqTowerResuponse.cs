/*
 * Plain record of a name and a number, is_open, initially 0.
 */
namespace VIDA;

public partial class JSON_ReqTowerResuponse
{
    public class Json_TowerProg
    {
        public string iname;
        public int is_open;
    }
}
