import Engine.Ui
import UI

// The player of the story.
Panel { radius: Radius.Round; picture: "assets_avatars/avatar_default_man" }
