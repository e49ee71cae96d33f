/*
 * Checks that a label with a link takes clicks only on the link's letters and leaves the others to
 * the button behind it.
 */
namespace Engine.Tests.Input;

public class LinkTests : InputTest
{
    [Fact]
    public void A_click_beside_a_link_reaches_what_lies_behind()
    {
        var behind = Box(Root, "behind", 0, 0, 200, 100).GameObject.Add<Button>();
        behind.Clicked.Add(() => Seen.Add("behind"));
        var rect = (RectTransform)Box(behind, "text", 0, 0, 200, 100).Transform;
        // The image would cover the whole box and catch the clicks meant for the button.
        rect.GameObject.Get<Image>()!.Enabled = false;
        var label = rect.GameObject.Add<LinkLabel>();
        (label.Text, label.Size) = ("see <link=terms>the terms</link>", 20);
        label.LinkClicked.Add(address => Seen.Add(address));
        // At size 20 a letter is 10 wide, so "see " ends at x = 40 and the link at 130. The points
        // hit "see", the link, and the empty space below the text.
        Click(20, 90);
        Click(60, 90);
        Click(60, 20);
        Assert.Equal(["behind", "terms", "behind"], Seen);
    }
}
