#pragma once
#include "engine/object/behaviour.h"

// A part that the layout hands to a component: a member, a property of the layout, and a line in the log when the
// layout forgot it. An object handed over without a name of its own bears the part's name.
//     LAYOUT_PART(Engine::Slider, slider)
// The type must be complete: include its header.
#define LAYOUT_PART(Type, name)                                      \
public:                                                              \
    Q_PROPERTY(Type* name MEMBER name DESIGNABLE false STORED false) \
    Type* name = nullptr;

// The same for a part that a layout may leave out.
#define OPTIONAL_PART(Type, name)                   \
public:                                             \
    Q_PROPERTY(Type* name MEMBER name STORED false) \
    Type* name = nullptr;

// A template that the layout hands over: an object written in its place, of which copies are made.
#define LAYOUT_TEMPLATE(name)                                                 \
public:                                                                       \
    Q_PROPERTY(QQmlComponent* name MEMBER name DESIGNABLE false STORED false) \
    QQmlComponent* name = nullptr;
