/*
 * Carries a reply's bgms strings together with its play lists.
 */
namespace VIDA;

public partial class ReqJukeBox
{
    [Wire]
    public partial class Response
    {
        public string[] bgms;
        public JukeBoxWindow.ResPlayList[] playlists;
    }
}
