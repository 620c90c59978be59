/*
 * Keeps the popup of a world and draws it in place of the inspected object's page. Open stores the
 * content together with the object inspected at that moment, and ShowingPopup draws it in each
 * pass while that object is the inspected one. The inspection target must therefore be set before
 * ShowingPopup is called, as Window.Render does.
 */
namespace Tarnwick.Inspect;

public static partial class duvo
{
    public static partial class FullWindow
    {
        private const int AnswerSize = 35;

        /// <summary>Draws the popup that the inspected object has opened, if any. The caller then leaves out the object's page.</summary>
        public static bool ShowingPopup() => Current.Draw();

        /// <summary>What a popup shows: a question with <see cref="OnYes"/>, a help page, or else a help text.</summary>
        private sealed record PopUpContent(string Header = "", string Text = "", string Link = "", string LinkName = "")
        {
            public Func<bool>? DrawPage { get; init; }

            public Action? OnYes { get; init; }
        }

        /// <summary>A world has only one popup.</summary>
        private sealed class PopUp
        {
            private PopUpContent _content = new();
            /// <summary>
            /// Stays set after Close, so it does not show whether a popup is open; the content
            /// decides that.
            /// </summary>
            private object? _target;
            private string _closeCaption = "";
            private int _textsShown;

            public string ChatInvite { get; set; } = "";

            public string SupportEmail { get; set; } = "";

            public void Open(PopUpContent content)
            {
                _content = content;
                _target = DuvoEditorOnly.inspectedTarget;
                // Picked once per opening, because a random caption chosen while drawing would
                // change from pass to pass. The first popup passes 0 and gets "OK"; questions and
                // help pages count too.
                _closeCaption = ClosingCaptions.Next(_textsShown++);
            }

            /// <summary>
            /// Empty content matches no branch in Draw, which then returns false and lets the
            /// object's page show again.
            /// </summary>
            public void Close() => _content = new PopUpContent();

            public bool Draw()
            {
                // While another object is inspected the popup is only hidden, and it shows again
                // when its own object returns.
                if (_target is null || _target != DuvoEditorOnly.inspectedTarget) return false;

                // The order matters: a question also has a Text, so testing Text first would show
                // it as help without its buttons.
                if (_content.OnYes is { } onYes) DrawQuestion(onYes);
                else if (_content.DrawPage is { } draw) DrawHelpPage(draw);
                else if (_content.Text != "") DrawHelpText(_content);
                else return false;

                return true;
            }

            private void DrawQuestion(Action onYes)
            {
                if (Icon.Close.Click(Msg.No.GetText(), AnswerSize)) Close();
                _content.Header.DuvoLabel(Styles.ListLabel).Write();
                if (Icon.Done.Click(Msg.Yes.GetText(), AnswerSize))
                {
                    Log.Guard(onYes);
                    Close();
                }

                Nl();
                _content.Text.DuvoLabel().WriteBig();
            }

            private void DrawHelpPage(Func<bool> draw)
            {
                if (Icon.Back.ClickUnFocus(Msg.Exit.GetText()))
                {
                    // Returning here keeps the page from being drawn once more after it was
                    // closed.
                    Close();
                    return;
                }

                _content.Header.DuvoLabel().Nl();
                draw();
                DrawContacts();
            }

            /// <summary>
            /// Close replaces _content in the middle of this method, but the parameter still holds
            /// the shown text for DrawContacts.
            /// </summary>
            private void DrawHelpText(PopUpContent help)
            {
                help.Header.DuvoLabel().Nl();
                help.Text.DuvoLabel("Click the blue text below to close this toolTip. This is basically a toolTip for a toolTip. " +
                    "It is the world we are living in now.").WriteBig();
                if (help.Link != "" && help.LinkName.DuvoLabel().ClickText(14).Nl()) TwPlexo.OpenBrowser(help.Link);
                if (_closeCaption.DuvoLabel().ClickText(15).Nl()) Close();
                DrawContacts(help.Text);
            }

            private void DrawContacts(string text = "")
            {
                // Closes a line the page may have left open; otherwise it does nothing.
                Nl();
                if (ChatInvite == "" && SupportEmail == "") return;

                "Didn't get the answer you need?".DuvoLabel().Write();
                if (ChatInvite != "") Icon.Discord.Click(() => TwPlexo.OpenBrowser(ChatInvite), "Ask in the chat");
                if (SupportEmail != "") Icon.Email.Click(() => WriteEmail(text), "Write an e-mail");
                Nl();
            }

            /// <summary>
            /// {0} is the line break and {1} the help text, which is empty when the mail is started
            /// from a help page.
            /// </summary>
            private void WriteEmail(string text) => TwPlexo.SendEmail(SupportEmail, "About this hint",
                "The toolTip:{0}***{0} {1} {0}***{0} haven't answered some of the questions I had on my mind. Specifically: {0}"
                    .F(EnvironmentNl, text));
        }
    }
}
