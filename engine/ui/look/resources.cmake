# What the interface is drawn with: its shaders and its fonts. The fonts come from Debian's packages (tools/packages.txt).
qt_add_shaders(engine_ui engine_ui_shaders BATCHABLE PREFIX /engine/shaders
    FILES ui/look/shaders/surface.vert ui/look/shaders/surface.frag ui/look/shaders/masked.frag
    OUTPUTS surface.vert.qsb surface.frag.qsb masked.frag.qsb)

set(font_files
    /usr/share/fonts/opentype/inter/Inter-Regular.otf
    /usr/share/fonts/opentype/inter/Inter-Italic.otf
    /usr/share/fonts/opentype/inter/Inter-SemiBold.otf
    /usr/share/fonts/opentype/inter/Inter-Bold.otf
    /usr/share/fonts/opentype/inter/Inter-BoldItalic.otf
    /usr/share/fonts/opentype/inter/Inter-ExtraBold.otf
    /usr/share/fonts/truetype/noto/NotoSansArabic-Regular.ttf
    /usr/share/fonts/truetype/noto/NotoSansArabic-Bold.ttf
    /usr/share/fonts/truetype/noto/NotoSansHebrew-Regular.ttf
    /usr/share/fonts/truetype/noto/NotoSansHebrew-Bold.ttf
    /usr/share/fonts/truetype/noto/NotoSans-Regular.ttf
    /usr/share/fonts/truetype/noto/NotoSans-Bold.ttf
    /usr/share/fonts/truetype/noto/NotoColorEmoji.ttf
    /usr/share/fonts/truetype/materialdesignicons-webfont/materialdesignicons-webfont.ttf
    /usr/share/fonts-materialdesignicons-webfont/css/materialdesignicons.min.css)
project_big_resources(engine_ui engine_ui_fonts /engine/fonts ${font_files})

# Pictures of the page that shows all widgets.
set_source_files_properties(ui/look/art/shop.svg PROPERTIES QT_RESOURCE_ALIAS shop.svg)
set_source_files_properties(ui/look/art/bubble.svg PROPERTIES QT_RESOURCE_ALIAS bubble.svg)
qt_add_resources(engine_ui engine_ui_art PREFIX /engine/art FILES ui/look/art/shop.svg ui/look/art/bubble.svg)
