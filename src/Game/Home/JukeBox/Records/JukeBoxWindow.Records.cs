/*
 * Carries one play list of a reply: its index and track strings.
 */
namespace VIDA;

public partial class JukeBoxWindow
{
    [Wire]
    public partial class ResPlayList
    {
        public int index;
        public string[] bgm_list;
    }
}
