/*
 * Checks that a WebController makes no page until InitWebView has given it an address. The back
 * key then only hides the page, so ShowWebView can bring it back without a new start.
 */
using Quarn.WebView;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class PageComponentTests : NetTest
{
    public PageComponentTests() => GameTemplates.Register();

    [Fact]
    public void A_component_shows_its_page_only_when_it_has_an_address()
    {
        var screen = new Node("Screen").Add<Screenful>();
        screen.ShowWebView();
        Assert.Equal(0, screen.Node.ChildCount);
        screen.InitWebView(WebViewConst.H5_PHONE);
        // Loading takes some steps; IsThere is set by OnPageFinished.
        StepUntil(() => screen.IsThere);
        Assert.True(BackKey.Press());
        Assert.False(screen.Node.Child(0).Active);
        screen.ShowWebView();
        Assert.True(screen.Node.Child(0).Active);
    }

    sealed class Screenful : WebController
    {
        public bool IsThere { get; private set; }

        protected override void OnPageFinished() => IsThere = true;
    }
}
